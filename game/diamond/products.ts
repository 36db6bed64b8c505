/** What this build sells for money, and through which payment service. */
import { platform } from '../../platform/platform';
import { BuildChannel } from '../config/buildChannels';
import { Rechargecfg, type RechargeRow } from '../config/Rechargecfg';
import { globalData } from '../Manager/core/globalData';

/** The payment services, as the product table numbers them. */
export const Service = { page: 1, google: 2, rustore: 3, apple: 4, alipay: 5, wechat: 6 } as const;

/** One product at both wallets, between which the player chooses; a wallet may not sell it. */
export interface Wallets {
  wxobj?: RechargeRow;
  alobj?: RechargeRow;
}

/** The channels for testers sell nothing. */
const services: Record<number, number | undefined> = {
  [BuildChannel.hongKong]: Service.page,
  [BuildChannel.rustore]: Service.rustore,
  [BuildChannel.google]: Service.google,
};
const withWallets: readonly number[] = [BuildChannel.main, BuildChannel.china];

/** A product is known by the text tag of its name, which is the same at every service. */
export function rowOf(name: number, service: number | undefined): RechargeRow | undefined {
  return Object.values(Rechargecfg).find((row) => row.name === name && row.platform_type === service);
}

/** What this build orders when the player wants the product. */
export function productFor(name: number): RechargeRow | Wallets | undefined {
  const { system, hotUpdataSele: channel } = platform.profile;
  if (system === 'ios') return rowOf(name, Service.apple);
  if (!withWallets.includes(channel)) return rowOf(name, services[channel]);
  return { wxobj: rowOf(name, Service.wechat), alobj: rowOf(name, Service.alipay) };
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
