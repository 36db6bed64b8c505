/** What lets a player into a raid or a survival battle: one of the day's entries, or a ticket. The server takes it. */
import { itemDataModel } from '../bag/itemDataModel';
import { ITEMTYEP, type ItemAmount } from '../bag/itemKinds';
import { type GameParam, gameParam } from '../config/GameParamscfg';
import { GlobalTTSManager } from '../Manager/core/root';
import { getStringByTag } from '../texts/stringGet';

export class Entries {
  constructor(
    private readonly counter: 'fbEnterNum' | 'fishEnterNum',
    private readonly ticket: GameParam,
  ) {}

  get left(): number {
    return itemDataModel[this.counter];
  }

  get tickets(): ItemAmount {
    const id = gameParam(this.ticket);
    return { id, type: ITEMTYEP.COMMON, count: itemDataModel.getItemNumberById(id) };
  }

  /** Whether the player may enter; if not, he is told why. */
  admit(): boolean {
    if (this.left > 0 || this.tickets.count > 0) return true;
    GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(2140011) + getStringByTag(2140012, { num1: this.left }));
    return false;
  }
}

export const raidEntries = new Entries('fbEnterNum', 'raidTicket');
export const survivalEntries = new Entries('fishEnterNum', 'survivalTicket');
