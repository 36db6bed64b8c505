/** The friends who are online: the player marks some, and invites them all at once. */
import type { Node } from '../../../platform/platform';
import { setUpButton } from '../../framework/itemButtons';
import { type Text, touch } from '../../framework/touch';
import { friendDataModel } from '../../friend/friendDataModel';
import type { PlayerEntry } from '../../friend/players';
import { globalData } from '../../Manager/core/globalData';
import { GlobalTTSManager } from '../../Manager/core/root';
import { getStringByTag } from '../../texts/stringGet';
import { desert, type TeamMode } from './teamMode';

/** By ear the list ends with the row that sends; those who see have a button for it. */
type Row = PlayerEntry | 'send';

/** A mark lasts until the server sends the friends anew. */
const marked = new WeakSet<PlayerEntry>();

export abstract class InvitePanel extends touch<Row> {
  protected abstract readonly mode: TeamMode;
  private friends: PlayerEntry[] = [];

  /** Leads on when the invitations are on their way. */
  protected abstract sent(): void;

  argsPanelData(): void {
    const byEar = globalData.GlobalData_TouchExplor;
    const button = this.find('yaoqing');
    this.openTopMenu = false;
    this.hear('jumping', () => desert(this.mode));
    this.hear(this.mode.news.dismissed, this.dismissed);
    this.friends = onlineFriends();
    this.reveal(button, !byEar);
    if (button) setUpButton(button, this, this.send);
    this.write('title', 2070006);
    this.showRows(byEar ? [...this.friends, 'send'] : this.friends, (row, slot) => this.showRow(row, slot));
  }

  onRow(row: Row): void {
    if (row === 'send') this.send();
    else this.toggle(row);
  }

  private showRow(row: Row, slot: Node): Text {
    this.reveal(slot.find('avatar'), row !== 'send');
    this.reveal(slot.find('send'), row === 'send');
    this.reveal(slot.find('toggle'), row !== 'send');
    if (row === 'send') return 2070032;
    this.reveal(slot.find('toggle/checkmark'), marked.has(row));
    return [row.name, getStringByTag(row.status === 'online' ? 2070035 : 2070034), row.id].join(',');
  }

  private toggle(friend: PlayerEntry): void {
    if (!marked.delete(friend)) marked.add(friend);
    this.showItemlistPage();
    this.tell(marked.has(friend) ? 2070036 : 2070037, { name: friend.name });
  }

  private send(): void {
    const invited = this.friends.filter((friend) => marked.has(friend));
    for (const { id } of invited) this.mode.invite(id);
    if (invited.length > 0) this.sent();
    else this.tell(2070033);
  }

  private dismissed(): void {
    this.tell(2070044);
    this.go(this.mode.panels.lobby);
  }
}

/** Whether there is anybody to invite; if not, the player is told why. */
export function findsFriends(): boolean {
  if (onlineFriends().length > 0) return true;
  const hasFriends = friendDataModel.getFriendList().length > 0;
  GlobalTTSManager.TTSShowTipsSpeak(getStringByTag(hasFriends ? 2010055 : 2070038));
  return false;
}

export function onlineFriends(): PlayerEntry[] {
  return friendDataModel.getFriendList().filter(({ status }) => status !== 'offline');
}
