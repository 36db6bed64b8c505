/** Goes through the game without a plan, and notes what no player should meet. */
import assert from 'node:assert/strict';
import { touch } from '../../game/framework/touch';
import { sceneOf, timesSent } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { isByEar, isFighting, panelInFront, placeOf } from '../driver/onScreen';
import { transcriptOf } from '../driver/transcript';
import { launch, type PlayOptions } from '../play';
import { actionsIn, type BattleAction, owedFor } from './battleActions';
import { Curiosity } from './curiosity';
import { type Delay, delaysOf } from './delays';
import { Dice } from './dice';
import { type Errands, type Gesture, waiting } from './gesture';
import { errandsInBattle, whimInBattle } from './inBattle';
import { Judge } from './judge';
import { leftovers } from './leftovers';
import { errandsOnPanel, whimOnPanel } from './onPanels';
import { anyBattle, cutSoon, outsideEvent } from './outsideEvents';

// Days, opening hours and sales go by the local time, and a seed must lead the same way everywhere.
process.env.TZ = 'UTC';

/** How he goes about it, each as a share of his steps. Without any he is only curious. */
export interface Temper {
  /** He makes any gesture, or does anything that can be done here. */
  whims?: number;
  /** In a battle he fights on, and doesn't have it ended. */
  fighting?: number;
  /** He doesn't wait for the answer. */
  hurry?: number;
  cuts?: number;
  events?: number;
  /** Answers or reports are late or lost. */
  delays?: number;
  /** The server starts a battle on the field for him. */
  battles?: number;
  /** When he has switched from ear to sight, or back, he begins anew. */
  keepsHisWay?: boolean;
}

export interface Fault {
  what: string;
  /** His last gestures, and what he has heard last. */
  story: string;
}

const home = 'GameMainPanel';
/** After so many errands he makes sure that he still finds home, and so many must do for that. */
const [longestOuting, longestWayHome] = [300, 200];
const keptSteps = 20;
const sloganSeconds = 4;
/** Seconds: for how long a delay may go on after he has asked, and after how many more all has to work again. */
const [delayLengths, recovery] = [[0.5, 4, 14, 25], 30];
/** Within so many steps he has as a rule asked the server for something. */
const stepsToRequest = 30;

const opened = { byEar: new Set<string>(), bySight: new Set<string>() };

/** All panels that have been opened in this process, even for a moment. */
export const reached = (byEar: boolean) => (byEar ? opened.byEar : opened.bySight);

const { beginOpening } = touch.prototype;
touch.prototype.beginOpening = function () {
  reached(isByEar()).add(this.node.name);
  beginOpening.call(this);
};

/** Panels open when they have loaded, and what goes wrong then is caught by nobody. */
let underWay: Wanderer | undefined;
process.on('unhandledRejection', (error) => underWay?.giveUp(error));

export class Wanderer {
  gestures = 0;
  /** Each once. */
  readonly faults: Fault[] = [];
  player!: GamePlayer;
  private judge!: Judge;
  private readonly dice: Dice;
  private readonly curiosity: Curiosity;
  private readonly steps: string[] = [];
  private seen?: { at: number; errands: Errands };
  private away = 0;
  private isBroken = false;

  private constructor(
    private readonly options: PlayOptions,
    private readonly temper: Temper,
  ) {
    this.dice = new Dice(options.seed ?? 1);
    this.curiosity = new Curiosity(options.seed ?? 1);
  }

  /** He stands at the game's first panel. */
  static async setOut(options: PlayOptions, temper: Temper = {}): Promise<Wanderer> {
    const wanderer = new Wanderer(options, temper);
    underWay = wanderer;
    await wanderer.startGame();
    return wanderer;
  }

  get place(): string {
    return placeOf(this.player.machine.platform);
  }

  /** The straight way from the game's first panel to the main menu. */
  async comeIn(): Promise<void> {
    await this.run('AccountLoginPanel: sure');
    await this.make(waiting(this.player, sloganSeconds));
    assert.equal(this.place, home);
  }

  /** Goes on for so many gestures, or until he has what he came for. */
  async wander(gestures: number, isDone = () => false): Promise<void> {
    const last = this.gestures + gestures;
    while (this.gestures < last && !isDone()) {
      if (this.isOver) await this.startGame();
      if (this.place === home && this.away > 0) await this.rest();
      if (this.away > longestOuting) await this.findHome();
      else await this.step();
    }
  }

  /** Back leads home. Where it doesn't at once he tries other things, for there may be a question to answer. */
  async findHome(): Promise<void> {
    const { dice } = this;
    for (let errand = 0; this.place !== home && !this.isOver; errand += 1) {
      if (errand === longestWayHome) return this.giveUp(`${this.place}: there is no way home`);
      const names = Object.keys(this.errands());
      const back = names.find((name) => /: (back|main|lose)$/.test(name));
      await this.run(back && dice.hits(0.7) ? back : dice.oneOf(names));
    }
    if (!this.isOver) await this.rest();
  }

  /** Runs one of the errands that there are here. */
  async run(name: string, hurry = 0): Promise<void> {
    for (const gesture of this.errands()[name]?.() ?? []) await this.make(gesture, this.dice.hits(hurry));
  }

  async make(gesture: Gesture, isHurried = false): Promise<void> {
    if (this.isOver) return;
    const { place } = this;
    // With the game he leaves all that he has won, so he mostly thinks better of it.
    const isLeaving = place === 'exitPanel' && gesture.chosen === 'surePopup';
    if (isLeaving && this.dice.hits(0.95)) return this.run('exitPanel: escape');
    this.gestures += 1;
    this.steps.push(`${place}: ${gesture.name}${isHurried ? ', and on at once' : ''}`);
    if (this.steps.length > keptSteps) this.steps.shift();
    try {
      const fault = await this.judge.tryOut(gesture, isHurried);
      if (fault) this.note(`${place.replace(/ of \d+/, '')}, ${gesture.chosen ?? ''}: ${fault}`);
    } catch (error) {
      // A battle may end under his thumbs.
      if (!String(error).includes('no battle is running')) this.giveUp(error);
    }
  }

  /** In a battle: does one thing with rested hands, and minds its answer. */
  async attempt(action: BattleAction): Promise<void> {
    const { player, place } = this;
    const act = async () => {
      const owed = await owedFor(player, action);
      if (owed && !this.judge.excusesSilence) this.note(`${place}, ${action.name}: ${owed}`);
    };
    await this.make({ name: `rest, then ${action.name}`, act });
  }

  /** He goes on while something fails. When it has long been over, what he has asked for in vain must work. */
  async endure(delay: Delay, seconds = this.dice.oneOf(delayLengths)): Promise<void> {
    const { dice, judge, player } = this;
    judge.excusesSilence = true;
    await this.make({ name: delay.name, act: async () => delay.begin() });
    const asked = await this.goOnUntilRequest();
    if (dice.hits(0.3)) await this.goOn();
    await this.make(waiting(player, seconds));
    await this.make({ name: 'the delay is over', act: async () => delay.end?.() }, true);
    if (dice.hits(0.3)) await this.goOn();
    await this.make(waiting(player, recovery));
    judge.excusesSilence = false;
    if (!asked || !(asked in this.errands())) return;
    await this.run(asked);
    if (!this.isOver && (await judge.isKeptWaiting())) this.note(`${asked}: still waits for the server`);
  }

  assertAllWasWell(): void {
    assert.ok(
      this.faults.length === 0,
      this.faults.map(({ what, story }) => `${what}\n${story}`).join('\n\n'),
    );
  }

  /** This game is of no use any more: he starts another. */
  giveUp(why: unknown): void {
    this.note(`${why instanceof Error ? why.stack : why}`);
    this.isBroken = true;
  }

  private note(what: string): void {
    if (this.faults.some((fault) => fault.what === what)) return;
    const steps = this.steps.map((step) => `  ${step}`).join('\n');
    const heard = transcriptOf(this.player.heard.slice(-12));
    this.faults.push({ what, story: `Gesture ${this.gestures}, after:\n${steps}\nHeard:\n${heard}` });
  }

  /** He has come home. What is still under way has a moment to end. */
  private async rest(): Promise<void> {
    this.away = 0;
    const before = leftovers(this.player);
    if (before.length === 0) return;
    await this.make(waiting(this.player, 1));
    if (this.place !== home) return;
    for (const left of leftovers(this.player)) if (before.includes(left)) this.note(`At home ${left}`);
  }

  private async fight(isHurried: boolean): Promise<void> {
    const { dice, player } = this;
    if (!dice.hits(0.15)) return this.make(whimInBattle(player, dice), isHurried);
    return this.attempt(dice.oneOf(actionsIn(player.machine.platform)));
  }

  private get isInMenus(): boolean {
    return sceneOf(this.player) === 'GameStartScene';
  }

  private get isOver(): boolean {
    const { left, restarts } = this.player.ends;
    const hasChangedWay = this.temper.keepsHisWay && isByEar() !== this.options.screenReader;
    return this.isBroken || left || restarts > 0 || Boolean(hasChangedWay && this.place === home);
  }

  private async startGame(): Promise<void> {
    const { serving, seed } = this.options;
    const note = (line: string) =>
      /has no answer$|unreadable|unknown/.test(line) && this.note(`server: ${line}`);
    this.player = await launch({ ...this.options, serving: { seed, note, ...serving } });
    this.judge = new Judge(this.player);
    this.isBroken = false;
    this.away = 0;
    await this.make(waiting(this.player, 0.5));
  }

  private async step(): Promise<unknown> {
    const { dice, player, temper } = this;
    const { cuts = 0, events = 0, delays = 0, battles = 0 } = temper;
    if (dice.hits(cuts)) await this.make(cutSoon(player, dice), true);
    if (dice.hits(events)) await this.make(outsideEvent(player, dice));
    if (this.place === home && dice.hits(battles)) await this.make(anyBattle(player, dice));
    return dice.hits(delays) ? this.endure(dice.oneOf(delaysOf(player))) : this.goOn();
  }

  /** Answers the errand by which he has asked, if it was one. */
  private async goOnUntilRequest(): Promise<string | undefined> {
    const requests = () => timesSent(this.player, /^C2S_(?!HEARTBEAT)/);
    const before = requests();
    for (let step = 0; step < stepsToRequest; step += 1) {
      const errand = await this.goOn();
      if (requests() !== before) return errand;
    }
    return undefined;
  }

  /** Does the next thing of his own will. Answers its name, if it was an errand. */
  private async goOn(): Promise<string | undefined> {
    const { dice, player, temper } = this;
    const { whims = 0, fighting = 0, hurry = 0 } = temper;
    const { platform } = player.machine;
    if (isFighting(platform) && dice.hits(fighting)) {
      await this.fight(dice.hits(hurry));
      return undefined;
    }
    this.away += 1;
    if (panelInFront(platform) && dice.hits(whims)) {
      await this.make(whimOnPanel(player, dice), dice.hits(hurry));
      return undefined;
    }

    const names = Object.keys(this.errands());
    const isCurious = !dice.hits(whims);
    const name = isCurious ? this.curiosity.choose(this.place, names) : dice.oneOf(names);
    const { place } = this;
    await this.run(name, hurry);
    // What has led nowhere may do so the second time: an order is collected, then a new one is given.
    const isList = panelInFront(platform)?.pageInfoList.length;
    if (this.place === place && !isList && !name.endsWith('wait')) await this.run(name, hurry);
    if (hurry === 0 && this.isInMenus) await this.judge.sitOutShow();
    if (isCurious) this.curiosity.learn(name, this.place);
    return name;
  }

  /** Looking around takes longer than most gestures. */
  private errands(): Errands {
    if (this.seen?.at !== this.gestures) this.seen = { at: this.gestures, errands: this.lookAround() };
    return this.seen.errands;
  }

  private lookAround(): Errands {
    const { player, dice } = this;
    const { platform } = player.machine;
    const panel = panelInFront(platform);
    if (panel) return errandsOnPanel(player, panel, dice);
    return isFighting(platform)
      ? errandsInBattle(player, dice)
      : { 'nowhere: wait': () => [waiting(player, 0.5)] };
  }
}
