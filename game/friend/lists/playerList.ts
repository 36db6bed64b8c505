/** What all lists of players do: ask the server, and show its answer or say that there is nobody. */
import type { Node } from '../../../platform/platform';
import { type Text, touch } from '../../framework/touch';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../../texts/stringGet';
import { friendHandler } from '../friendHandler';
import type { PlayerEntry } from '../players';
import { showRanks } from '../ranks';

/** Where a list comes from. */
interface Source {
  /** Several lists share an answer, which says by this number which one it brings. */
  type: number;
  ask(): void;
  answer: typeof S2CMsgDefine.S2C_FRIEND_LIST_RESPONSE | typeof S2CMsgDefine.S2C_FRIEND_APPLY_LIST_RESPONSE;
  /** Who is on it, once the answer has come. */
  entries(): readonly PlayerEntry[];
}

/** One of `FriendList`. */
export function knownPlayers(type: number, entries: Source['entries']): Source {
  const ask = () => friendHandler.C2S_FRIEND_LIST_REQUEST(type);
  return { type, ask, answer: S2CMsgDefine.S2C_FRIEND_LIST_RESPONSE, entries };
}

/** One of `ApplyList`. */
export function applications(type: number, entries: Source['entries']): Source {
  const ask = () => friendHandler.C2S_FRIEND_APPLY_LIST_REQUEST(type);
  return { type, ask, answer: S2CMsgDefine.S2C_FRIEND_APPLY_LIST_RESPONSE, entries };
}

export abstract class PlayerList extends touch<PlayerEntry> {
  protected abstract readonly source: Source;
  /** What is said when nobody is on the list. */
  protected abstract readonly empty: number;
  /** Strangers are told apart by their numbers. */
  protected readonly tellsNumbers: boolean = false;

  argsPanelData(): void {
    this.hideItems();
    this.hear(this.source.answer, this.showPlayers);
    this.askServer(this.source.ask);
  }

  protected describe(player: PlayerEntry, slot: Node): Record<string, Text> {
    const { id, name, sex } = player;
    const { title, tier } = showRanks(this, slot, player);
    const ranks = getStringByTag('friend_ranks', { num1: title, num2: tier });
    return { Label1: this.tellsNumbers ? `${name},${id}` : name, Label2: sex, Label3: ranks };
  }

  private showPlayers(type: number): void {
    if (type !== this.source.type) return;
    const players = this.source.entries();
    // The list comes twice when he has asked twice. He must stay on the player whom he has heard: the menus don't name him.
    if (players.length > 0 && this.pageInfoList.length > 0) this.refreshRows(players);
    else this.showRowsOrLeave(players, (player, slot) => this.describe(player, slot), this.empty);
  }
}
