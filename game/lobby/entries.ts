/** What lets a player into a raid or a survival battle: one of the day's entries, or a ticket. The server takes it. */
import { itemDataModel } from '../bag/itemDataModel';
import { ITEMTYEP, type ItemAmount } from '../bag/itemKinds';
import { GameParamscfg } from '../config/GameParamscfg';
import { GlobalTTSManager } from '../Manager/core/root';
import { getStringByTag } from '../texts/stringGet';

export class Entries {
  constructor(
    private readonly counter: 'fbEnterNum' | 'fishEnterNum',
    /** The global parameter that names the ticket. */
    private readonly parameter: number,
  ) {}

  get left(): number {
    return itemDataModel[this.counter];
  }

  get tickets(): ItemAmount {
    const id = GameParamscfg[this.parameter].params;
    return { id, type: ITEMTYEP.COMMON, count: itemDataModel.getItemNumberById(id) };
  }

  /** Whether the player may enter; if not, he is told why. */
  admit(): boolean {
    if (this.left > 0 || this.tickets.count > 0) return true;
    GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(2140011) + getStringByTag(2140012, { num1: this.left }));
    return false;
  }
}

export const raidEntries = new Entries('fbEnterNum', 18);
export const survivalEntries = new Entries('fishEnterNum', 19);
