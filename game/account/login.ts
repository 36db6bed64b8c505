/** What all ways to log in have in common: a ticket goes to the server, and the player comes back. */
import { md5 } from 'js-md5';
import { platform } from '../../platform/platform';
import { BuildChannel } from '../config/buildChannels';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { globalData } from '../Manager/core/globalData';
import { renameLogFile } from '../Manager/core/log';
import { GlobalTTSManager } from '../Manager/core/root';
import { LoginServer } from '../net/LoginServer';
import { type ServerError, unspoken } from '../net/serverErrors';
import { reConetStop } from '../net/session';
import { userDataHandler } from '../net/userDataHandler';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import type { Ticket } from './tickets';

/** Where the device keeps the last name that was typed. */
export const lastName = '11';
/** The server knows by this text that there was no ticket. */
const loginByName = '账号登录';

export abstract class Login extends touch {
  private isEntering = false;

  /** Connects, to the build's own server unless another is named. The device says where the ticket comes from. */
  protected enter(ticket: string, device: string, server = ''): void {
    if (server) globalData.GlobalData_websocketURL = server;
    else GlobalTTSManager.linkServer();
    LoginServer.loginInfo = { ticket, device };
    this.hear(S2CMsgDefine.S2C_USER_INFO_RESPONSE, this.arrive);
    this.hear(S2CMsgDefine.S2C_ERROR_RESPONSE, this.takeError);
    this.awaitEntry();
    LoginServer.registAll();
  }

  /** Nobody has to wait for ever. */
  back(): void {
    if (!this.isEntering) return;
    this.isEntering = false;
    this.answered();
    reConetStop();
    this.gaveUp();
  }

  private awaitEntry(): void {
    this.isEntering = true;
    this.awaitAnswer(getStringByTag('LoginPanel_stillWaiting'));
  }

  private takeError({ errorCode }: ServerError): void {
    this.isEntering = false;
    if (unspoken.includes(errorCode)) this.awaitEntry();
    else {
      LoginServer.dismissed = true;
      this.refused();
    }
  }

  protected enterByTicket(login: Ticket | null): void {
    if (login) this.enter(login.ticket, md5(login.account));
    else this.refused();
  }

  /** Testers' accounts have servers of their own: here they can be turned away. */
  protected enterUnlessTester(login: Ticket): void {
    globalData.GlobalData_certificateAccount = login.account;
    const isTurnedAway = commonUtils.isSwitchedOn('iswhite') && commonUtils.whitelistList(login.account);
    if (isTurnedAway) this.go('whitepeople/whitePeoplePanel');
    else this.enterByTicket(login);
  }

  /** An account's name is enough where it is typed. */
  protected enterByTypedName(name: string, server = ''): void {
    platform.storage.set(lastName, name);
    this.say(getStringByTag('LoginPanel_waiting'));
    this.enter(name, loginByName, server);
  }

  /** The player has heard why. Most errors lead away from here; after all others he may try again. */
  protected refused(): void {}

  /** The player has stopped waiting, and may try again. */
  protected gaveUp(): void {
    this.refused();
    this.selectItem();
  }

  /** The server has let the player in. */
  protected arrive(): void {
    this.isEntering = false;
    if (LoginServer.loginInfo.device !== loginByName) renameLogFile();
    const cover = GlobalTTSManager.node.find('bg');
    if (cover) cover.active = false;
    GlobalTTSManager.firstEntryGame();
    this.go('slogan/GameSloganPanel1');
  }
}

const { test, main, china, chinaTest } = BuildChannel;
/** Channels whose servers can tell where a player is. */
const locatingChannels: readonly number[] = [test, main, china, chinaTest];

/** Where the player is, from an earlier start or else from the server. */
export function findRegion(): void {
  const { storage, profile } = platform;
  const country = storage.get('country1');
  if (country) globalData.GlobalCountryCity = { country, city: storage.get('city1') ?? '' };
  else if (profile.system !== 'other' && locatingChannels.includes(profile.hotUpdataSele)) {
    userDataHandler.C2S_LOCATION_REQUEST();
  }
}
