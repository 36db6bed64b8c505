/** What the menus about one player have in common: his profile, a talk with him, and blocking him. */
import { type Texts, touch } from '../../framework/touch';
import { userDataModel } from '../../net/userDataModel';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../../texts/stringGet';
import { FriendPanelEnum } from '../FriendPanelEnum';
import { friendDataModel } from '../friendDataModel';
import { friendHandler } from '../friendHandler';
import type { KnownPlayer, PlayerProfile } from '../players';

/** The questions before a parting, each with its number in the dialog. */
const partings = { delete: { type: 1, question: 1200020 }, block: { type: 2, question: 1200022 } };

export abstract class PlayerMenu extends touch {
  protected abstract readonly labels: Record<string, Texts>;
  protected player!: KnownPlayer;

  /** Whoever finds no way back comes here without a player, and is led on to the friends. */
  argsPanelData(player: KnownPlayer | ''): void {
    if (!player) {
      this.go('friend/FriendListPanel');
      return;
    }
    this.player = player;
    this.hearOwnAnswer(S2CMsgDefine.S2C_FRIEND_INFO_RESPONSE, this.profileCame, ({ id }) => id === player.id);
    this.write('title', player.name);
    this.show(this.labels);
    this.opened?.();
  }

  /** What else a menu listens to and asks for. */
  protected opened?(): void;

  protected askForProfile(): void {
    this.askServer(() => friendHandler.C2S_FRIEND_INFO_REQUEST(this.player.id));
  }

  protected showProfile(profile: PlayerProfile): void {
    friendDataModel.pushPanel(`friend/${this.node.name}`, this.player);
    this.go(FriendPanelEnum.FRIEND_PEOPLE, profile);
  }

  protected chat(): void {
    const { id } = this.player;
    if (friendDataModel.isBlockByOther(id)) this.tell(1200017);
    else if (id === userDataModel.model.id) this.tell(2060040);
    else this.go(FriendPanelEnum.MESSAGE_CHAT_WORLD, { channelId: id });
  }

  protected askBefore(parting: keyof typeof partings): void {
    const { type, question } = partings[parting];
    const message = getStringByTag(question, { num1: this.player.name });
    this.go('common/ConfirmPanel', { type, message, backname: this.node.name, friendData: this.player });
  }

  /** The menu stays open beneath the question, to hear what comes of it. */
  protected askToUnblock(): void {
    this.popUp('common/ConfirmFriendPanel', { message: getStringByTag(1200050), friendData: this.player });
  }

  /** A late answer must not lead away from under a question. */
  private profileCame(profile: PlayerProfile): void {
    if (!this.isCovered) this.showProfile(profile);
  }
}
