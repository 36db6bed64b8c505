/** What this build sells for money, and through which payment service. */
import { platform } from '../../platform/platform';
import { BuildChannel } from '../config/buildChannels';
import { Rechargecfg, type RechargeRow, Service } from '../config/Rechargecfg';
import { globalData } from '../Manager/core/globalData';

/** One product at both wallets, between which the player chooses; a wallet may not sell it. */
export interface Wallets {
  wxobj?: RechargeRow;
  alobj?: RechargeRow;
}

/** The channels for testers sell nothing. Of two wallets, this one names the price. */
const services: Record<number, number | undefined> = {
  [BuildChannel.main]: Service.wechat,
  [BuildChannel.hongKong]: Service.page,
  [BuildChannel.china]: Service.wechat,
  [BuildChannel.rustore]: Service.rustore,
  [BuildChannel.google]: Service.google,
};

function serviceHere(): number | undefined {
  const { system, hotUpdataSele } = platform.profile;
  return system === 'ios' ? Service.apple : services[hotUpdataSele];
}

/** A product as this build sells it, or as another service does. The text tag of its name is the same everywhere. */
export function rowOf(name: number, service = serviceHere()): RechargeRow | undefined {
  return Object.values(Rechargecfg).find((row) => row.name === name && row.platform_type === service);
}

/** What this build orders when the player wants the product. */
export function productFor(name: number): RechargeRow | Wallets | undefined {
  const row = rowOf(name);
  return serviceHere() === Service.wechat ? { wxobj: row, alobj: rowOf(name, Service.alipay) } : row;
}

/** The operators can close everything that has to do with money, with this text alone. */
export function isPaymentClosed(): boolean {
  return globalData.GlobalData_Modify.iszhifu === '1';
}

/** The sign behind a price goes by the server. */
export function currencySign(): string {
  return [0, 1, 3].includes(platform.profile.serverSelect) ? '￥' : '$';
}

export const weekCard = 2001107;
export const monthCard = 2001108;

/** The diamonds that come with each product, a first purchase's extra left aside. */
export const diamondsOf: Record<number, number> = {
  2001101: 60,
  2001102: 300,
  2001103: 680,
  2001104: 1280,
  2001105: 3280,
  2001106: 6480,
  [weekCard]: 60,
  [monthCard]: 300,
};
