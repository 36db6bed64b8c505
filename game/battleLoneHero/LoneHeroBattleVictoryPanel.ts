/** A won battle: its stars, how it went, what it has brought, and the way to the next stage. */
import { gained, nameOf } from '../bag/amounts';
import { itemDataModel } from '../bag/itemDataModel';
import { ITEMTYEP, type ItemAmount, NUMBERTYPE } from '../bag/itemKinds';
import { Difficulty, type StageRow, termsOf } from '../config/GdStagecfg';
import { tooTired } from '../energy/tooTired';
import { showItemIcon } from '../framework/icons/showItemIcon';
import type { Texts } from '../framework/touch';
import { userDataHandler } from '../net/userDataHandler';
import { getStringByTag } from '../texts/stringGet';
import { gameGDDataModel } from './gameGDDataModel';
import { mapDataModel } from './mapDataModel';
import type { FightEnd } from './records';
import { StageResult } from './stageResult';
import { startStage } from './startStage';

export interface Victory extends FightEnd {
  /** The share of his health that the player has kept, from 0 to 1. */
  HPString: number;
  /** What a stage's first clear has brought, and what every clear brings. */
  first?: ItemAmount[];
  reward?: ItemAmount[];
}

const fanfares: Record<string, number | undefined> = { '00': 500001, '11': 500003 };
const twoStars = 500002;
/** The stages whose first clear begins one of the new player's guides, and ends the one before. */
const guideTurns: Record<number, { begins: number; ends: number } | undefined> = {
  1000101: { begins: 2001, ends: 1021 },
  1000204: { begins: 3001, ends: 2031 },
};
const rewardSlots = 5;
const theEnd = 'LoneHeroBattleVictoryPanel_last';

export class LoneHeroBattleVictoryPanel extends StageResult {
  private victory!: Victory;

  argsPanelData(victory: Victory): void {
    this.victory = victory;
    const { starStr, killnum, bottomnum, HPString, first, reward } = victory;
    this.playResult(fanfares[starStr] ?? twoStars);
    this.show({
      demo13: 1500021,
      demo14: this.showStars(),
      demo16: {
        Label1: getStringByTag(1500029, { num1: killnum }),
        Label2: getStringByTag(1500030, { num1: bottomnum }),
        Label3: getStringByTag(1500031, { num1: `${wholePercent(HPString)}%` }),
      },
      demo12: [
        this.showRewards('string1', 1500017, first?.map(gained)),
        this.showRewards('string2', 1500016, reward?.map(gained).map(this.withWholeExperience, this)),
      ].join(''),
      demo15: this.nextTexts(),
    });
    this.updateGuide();
  }

  actions = { demo15: () => this.clickNextLevel() };

  private showStars(): Texts {
    const { stageId, normal, starStr } = this.victory;
    const { condition_number1, condition_number2 } = gameGDDataModel.getGDStarById(stageId, normal);
    const stars: [condition: string, isWon: boolean][] = [
      [getStringByTag(1500021), true],
      [getStringByTag(1500025, { num1: condition_number2 }), starStr[0] === '1'],
      [getStringByTag(1500026, { num1: `${condition_number1}%` }), starStr[1] === '1'],
    ];
    const texts: Texts = {};
    for (const [place, [condition, isWon]] of stars.entries()) {
      this.reveal(`demo14/star${place + 1}`, isWon);
      texts[`Label${place + 1}`] = condition;
      texts[`stateLabel${place + 1}`] = isWon ? 1500027 : 1500028;
    }
    return texts;
  }

  /** Fills one row with icons, and answers it in words; a row without rewards says nothing. */
  private showRewards(row: string, heading: number, rewards?: ItemAmount[]): string {
    this.reveal(`demo12/${row}`, rewards !== undefined);
    if (!rewards) return '';
    this.write(`demo12/${row}`, { header: getStringByTag(heading, { num1: '' }) });
    const named = rewards.slice(0, rewardSlots).map((item, place) => {
      showItemIcon(this.find(`demo12/${row}/item${place + 1}`), item, 0.72);
      return `${nameOf(item)}:${item.count}, `;
    });
    return getStringByTag(heading, { num1: named.join('') });
  }

  /** A new level swallows experience, so the change can't tell how much has come: as much as energy was spent. */
  private withWholeExperience(item: ItemAmount): ItemAmount {
    const { info, normal } = this.victory;
    const isExperience = item.type === ITEMTYEP.DIAMOUD && item.id === NUMBERTYPE.EXPERIENCE;
    return isExperience && info ? { ...item, count: termsOf(info, normal).energy } : item;
  }

  /** Null after the last stage. */
  private get next(): StageRow | null {
    return mapDataModel.getLevelInfoById(this.victory.info?.next_id ?? 0);
  }

  /** Whoever goes on from here never passes the next stage's own screen, and would miss its part of the story. */
  private nextTexts(): Texts {
    const story = [this.next?.name, this.next?.describe].map((tag) => getStringByTag(tag)).join('. ');
    return { Label1: 1500032, Label2: this.next ? story : getStringByTag(theEnd) };
  }

  private clickNextLevel(): void {
    const { next } = this;
    const { normal } = this.victory;
    const starsThere = mapDataModel.getStageMessageById(next?.id ?? 0)?.normalstar ?? 0;
    if (!next) this.tell(getStringByTag(theEnd));
    else if (itemDataModel.userEnergy < termsOf(next, normal).energy) this.tell(tooTired());
    else if (normal === Difficulty.elite && starsThere < 3) this.tell(1500020);
    else startStage({ info: next, stageDiff: normal });
  }

  private updateGuide(): void {
    const { stageId, normal, first } = this.victory;
    const turn = guideTurns[stageId];
    if (!turn || !first || normal !== Difficulty.normal) return;
    userDataHandler.finishGuideStep(turn.begins);
    userDataHandler.C2S_SET_GUIDE_REQUEST(turn.ends);
  }
}

/** Rounded down, but not by the last binary digit: 100 * 0.57 is a hair below 57. */
function wholePercent(share: number): number {
  return Math.floor(100 * share + 1e-9);
}
