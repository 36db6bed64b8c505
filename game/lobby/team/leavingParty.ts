/** Asks before the player leaves a party, and waits until the server has let him go. */
import { touch } from '../../framework/touch';
import { userDataModel } from '../../net/userDataModel';
import type { Leaver } from '../party';
import { desert, quitAgoraRoom, type TeamMode } from './teamMode';

interface Leaving {
  /** 1 he leads the party, 2 he is a member. */
  identity: number;
  grouid: number;
  /** The question. */
  des: string;
}

export abstract class LeavingParty extends touch {
  protected abstract readonly mode: TeamMode;
  private grouid = 0;

  argsPanelData({ grouid, des }: Leaving): void {
    this.grouid = grouid;
    this.openTopMenu = false;
    this.hear('jumping', () => desert(this.mode));
    this.hear(this.mode.news.dismissed, this.dismissed);
    this.hear(this.mode.news.left, this.left);
    this.show({ itemdetails: des, confirm: 1300039 });
  }

  actions = {
    confirm: () =>
      this.askServer(() => {
        quitAgoraRoom(this.mode);
        this.mode.leave(this.grouid);
      }),
  };

  back(): void {
    const { party, panels } = this.mode;
    // He may have left without an answer yet.
    this.go(party.groupId ? panels.room : panels.lobby);
  }

  private dismissed(): void {
    quitAgoraRoom(this.mode);
    this.tell(2070044);
    this.go(this.mode.panels.lobby);
  }

  private left({ userid }: Leaver): void {
    if (userid === userDataModel.model.id) this.go(this.mode.panels.lobby);
  }
}
