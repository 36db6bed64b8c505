/** One stage: its story, its enemies, and for each difficulty what it brings, the battle and the sweep. */
import { nameOf } from '../bag/amounts';
import { itemDataModel } from '../bag/itemDataModel';
import { Difficulty, type StageTerms, termsOf } from '../config/GdStagecfg';
import { tooTired } from '../energy/tooTired';
import { showItemIcon } from '../framework/icons/showItemIcon';
import { howToFight } from '../framework/shell/MainGuidePage';
import { type Texts, touch } from '../framework/touch';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { spaced } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { gamePlayerHandler } from './gamePlayerHandler';
import type { ChapterStages } from './LoneHeroLevelListPanel';
import { mapDataModel, type StageEntry } from './mapDataModel';
import { startStage } from './startStage';

/**
 * Keeps what the stage list was opened with, so that back can hand it over again.
 */
interface Detail extends ChapterStages {
  stageDetal: StageEntry;
}

/** The stage at one difficulty, and how the player has done there. */
interface Challenge extends StageTerms {
  /**
   * Goes to startStage as stageDiff, and into the sweep request as normal.
   */
  difficulty: number;
  stars: number;
  clears: number;
}

const allStars = 3;

export class LoneHeroLevelDetailPanel extends touch {
  protected override isCostly = true;
  private detail!: Detail;

  /**
   * The detail must be stored first, since the getters behind texts read it. A change of the
   * player's numbers draws the panel anew, so that the ticket counts stay true after a sweep.
   */
  argsPanelData(detail: Detail): void {
    this.detail = detail;
    this.tellRewards();
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, () => this.refresh(this.texts()));
    this.show(this.texts());
  }

  /**
   * demo14 and demo15 fight, demo16 and demo18 sweep. The challenge is read at the press and not
   * when the panel opens.
   */
  actions = {
    demo14: () => this.clickPlayNormal(),
    demo15: () => this.clickPlayElite(),
    demo16: () => this.clickAutoBattle(this.normal),
    demo18: () => this.clickAutoBattle(this.elite),
  };

  back(): void {
    this.go('battleLoneHero/LoneHeroLevelListPanel', this.detail);
  }

  private get normal(): Challenge {
    const { normalstar, normalClearNum } = this.detail.stageDetal;
    return this.challenge(Difficulty.normal, normalstar, normalClearNum);
  }

  private get elite(): Challenge {
    const { eliteStar, eliteClearNum } = this.detail.stageDetal;
    return this.challenge(Difficulty.elite, eliteStar, eliteClearNum);
  }

  /**
   * Lays the stage's terms at this difficulty (energy, rewards, sweep) side by side with the
   * player's record, so that one object serves for showing, fighting and sweeping.
   */
  private challenge(difficulty: number, stars: number, clears: number): Challenge {
    return { ...termsOf(this.detail.stageDetal.info, difficulty), difficulty, stars, clears };
  }

  /**
   * Not only answers texts: it also writes the title and the ticket count, and draws stars and
   * icons. A refresh through it therefore brings the whole panel up to date.
   */
  private texts(): Record<string, Texts> {
    const { normal, elite } = this;
    const { name, describe, arm_services } = this.detail.stageDetal.info;
    const { type, id } = normal.sweep.ticket;
    this.write('title', name);
    // The ticket shown up here is the normal sweep's; the elite one has its count in its own text.
    this.write('rule', { count: String(ticketsFor(normal)) });
    showItemIcon(this.find('rule/ticket'), { type, id }, 0.6)?.setBackGroundShow(false);
    // After a lost battle the guide is silent, and the player may still not know what to press.
    const lesson = mapDataModel.getMaxStageProgress() === 1 ? howToFight() : '';
    const enemies = arm_services.map((kind) => getStringByTag(kind));
    return {
      demo13: spaced(getStringByTag(describe), lesson),
      demo17: `${getStringByTag(1500045)}: ${enemies.join(getStringByTag('LoneHeroLevelDetailPanel_and'))}`,
      demo14: this.showBattle('demo14', 'shibing', 1500018, normal),
      demo15: this.showBattle('demo15', 'zhanshi', 1500019, elite),
      demo16: sweepTexts(1500051, normal),
      demo18: sweepTexts(1500052, elite),
    };
  }

  private showBattle(
    item: string,
    row: string,
    heading: number,
    { stars, clears, first, always }: Challenge,
  ): Texts {
    // The first clear's things are on offer only until the stage has been cleared at this
    // difficulty.
    const once = clears > 0 ? [] : first;
    for (const star of [1, 2, 3]) this.reveal(`${item}/star${star}`, stars >= star);
    // Runs over first and not over once, so that things already won still have their slot, which
    // is then emptied with null. With two constant things and one for the first clear, slot 3
    // shows the latter at 0 clears and nothing from 1 clear on.
    for (const [place, thing] of [...always, ...first].entries()) {
      const isOffered = always.includes(thing) || once.includes(thing);
      showItemIcon(this.find(`${item}/${row}/item${place + 1}`), isOffered ? thing : null, 0.6);
    }
    this.reveal(`${item}/${row}/first`, once.length > 0);
    return {
      Label1: getStringByTag(heading, { num1: stars }),
      Label2: [...listed(1500017, once), ...listed(1500016, always)].join(', '),
      [`${row}/first`]: getStringByTag(1500017, { num1: '' }),
      [`${row}/always`]: getStringByTag(1500016, { num1: '' }),
    };
  }

  private clickPlayNormal(): void {
    this.play(this.normal);
  }

  /**
   * Elite opens with all three stars at normal. The victory panel holds to the same rule when it
   * goes on to the next elite stage.
   */
  private clickPlayElite(): void {
    if (this.normal.stars < allStars) this.tell(1500020);
    else this.play(this.elite);
  }

  /**
   * Energy equal to the cost is enough.
   */
  private play({ difficulty, energy }: Challenge): void {
    if (itemDataModel.userEnergy < energy) this.tell(tooTired());
    else startStage({ info: this.detail.stageDetal.info, stageDiff: difficulty });
  }

  /** Sweeps the stage. */
  private clickAutoBattle(challenge: Challenge): void {
    // The request calls its difficulty normal, for elite as well; hence the new name here.
    const { difficulty: normal, stars, sweep } = challenge;
    const { stageId } = this.detail.stageDetal;
    // The first condition that fails is the one the player hears: stars, then tickets, then
    // energy. Only when all three hold is the server asked.
    if (stars !== allStars) this.tell(1500055);
    else if (ticketsFor(challenge) < sweep.ticket.count) this.tell(2100016);
    else if (itemDataModel.userEnergy < sweep.energy) this.tell(tooTired());
    else this.askServer(() => gamePlayerHandler.C2S_GD_SWEEP_REQUEST({ stageId, normal }));
  }
}

/**
 * Looks the ticket up by its own id and type, so the two difficulties may ask for different
 * tickets.
 */
function ticketsFor({ sweep: { ticket } }: Challenge): number {
  return itemDataModel.getItemNumberByIdAndType(ticket.id, ticket.type);
}

/**
 * Short of three stars, the ticket count gives way to a text of its own, matching the refusal in
 * clickAutoBattle.
 */
function sweepTexts(heading: number, challenge: Challenge): Texts {
  const tickets = getStringByTag(1500053, { num1: ticketsFor(challenge) });
  return { Label1: heading, Label2: challenge.stars === allStars ? tickets : 1500054 };
}

/** No line at all for no things. */
function listed(heading: number, things: StageTerms['first']): string[] {
  // An empty list answers no line, so that the join in showBattle leaves no stray comma.
  const names = things.map(nameOf);
  return names.length > 0 ? [getStringByTag(heading, { num1: names.join(', ') })] : [];
}
