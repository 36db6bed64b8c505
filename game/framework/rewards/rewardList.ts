/**
 * A list of rewards that are earned first and then claimed. A row counts as claimed when its reward has come or the
 * server's record of it says so, and each list hears its own records. Its prefab is `rewardList()`.
 */
import type { Node } from '../../../platform/platform';
import { nameOf } from '../../bag/amounts';
import { amountsOf, type Triples } from '../../config/rows';
import { RedPointManager } from '../../Manager/core/RedPointManager';
import { gainsToTell } from '../../main/GameStartScene';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import { showItemIcon } from '../icons/showItemIcon';
import { type Text, type Texts, touch } from '../touch';

export type RewardState = 'claimable' | 'inProgress' | 'claimed';

export interface Reward extends Triples {
  id: number;
  state: RewardState;
}

/** What is to be done and how it stands, for the eye; and the whole row for the ear. */
export type RewardTexts = Record<'show' | 'receive' | 'Label1', Text>;

const marks: Record<RewardState, string> = {
  claimed: 'images1',
  inProgress: 'images2',
  claimable: 'images3',
};

const tryAgain = 900002;

export abstract class RewardList<Row extends Reward> extends touch<Row> {
  protected abstract rows(): readonly Row[];

  /** The gains are the row's rewards, each with its name. */
  protected abstract textsOf(row: Row, gains: { name: string; count: number }[]): RewardTexts;

  /** Sends the request; false when it has held it back. */
  protected abstract claim(row: Row): boolean;

  /** The reward has come, and the record may follow late or never. */
  protected setDone(_id: number): void {}

  /** The player has chosen a row that can't be claimed. */
  protected refuse({ state }: Row): void {
    this.tell(state === 'claimed' ? 2128003 : 2128005);
  }

  argsPanelData(): void {
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, (change) => {
      if (gainsToTell(change).length === 0) return;
      if (typeof this.answeredItem === 'number') {
        this.setDone(this.answeredItem);
        RedPointManager.getInstance().updateAllRedPoint();
        this.refreshList();
      }
      this.rewardCame();
    });
    this.tellRewards();
    this.showList();
  }

  onRow(row: Row): void {
    if (row.state !== 'claimable') this.refuse(row);
    else {
      this.askServer(() => {
        if (!this.claim(row)) this.tell(tryAgain);
      }, row.id);
    }
  }

  /** The dialog that tells it is about to open. It leads back to the row that is read just now, so that can wait. */
  protected rewardCame(): void {
    this.say('');
  }

  /** From its first row, which is read out. */
  protected showList(): void {
    this.showRows(this.rows(), (row, slot) => this.showRow(row, slot));
  }

  /** The player stays where he is. */
  protected refreshList(): void {
    this.refreshRows(this.rows());
  }

  private showRow(row: Row, slot: Node): Texts {
    const gains = amountsOf(row);
    for (const place of [0, 1, 2]) showItemIcon(slot.find(`item${place + 1}`), gains[place] ?? null, 0.9);
    for (const [state, mark] of Object.entries(marks)) this.reveal(slot.find(mark), state === row.state);
    const named = gains.map((gain) => ({ name: nameOf(gain), count: gain.count }));
    return this.textsOf(row, named);
  }
}
