import { type StageRow, termsOf } from '../../../game/config/GdStagecfg';
import { type BattlefieldRow, PveBattlecfg } from '../../../game/config/PveBattlecfg';
import {
  type C2S_PVE_BATTLE_INFO_PACK_REQUEST,
  S2C_PVE_BATTLE_INFO_PACK_RESPONSE,
  S2C_PVE_BATTLE_START_RESPONSE,
  S2C_PVE_REJOIN_RESPONSE,
} from '../../../game/proto/MessagePve_pb';
import type { Timer } from '../../clock';
import type { Player } from '../../player';
import type { Random } from '../../random';
import { BattleType, type RunningBattle } from '../running';
import { assaultOn, pauses, type Troop } from './balance';
import { Group } from './group';
import { Hero } from './hero';
import { News } from './news';
import { settle } from './outcome';

const stepMs = 100;
/** Enemies move at every other step. A pack goes out then even if it is empty, for the client's clock goes by them. */
const strideMs = 2 * stepMs;
/** A player who has just come in hears his lane after this time, when the first sounds are over. */
const briefingMs = 2500;

/** One stage being fought. It stands still unless its player is there to hear it. */
export class LaneBattle implements RunningBattle {
  readonly type = BattleType.loneHero;
  private readonly field: BattlefieldRow;
  private readonly random: Random;
  private readonly news = new News();
  private readonly hero: Hero;
  private readonly coming: Troop[];
  private groups: Group[] = [];
  private lastId = 0;
  private breaches = 0;
  private frame = 0;
  /** Milliseconds since the player came in, and until the next group does. */
  private present = 0;
  private untilNext = 0;
  private steps: Timer | null = null;
  /** How far the world's time was ahead of the real one at the start; setting it later doesn't reach a battle. */
  private readonly ahead: number;

  constructor(
    private player: Player,
    readonly stage: StageRow,
    readonly difficulty: number,
  ) {
    const { world, account } = player;
    this.field = PveBattlecfg[termsOf(stage, difficulty).battlefield];
    this.random = world.battles.newChance();
    this.hero = new Hero(account, Math.ceil(this.field.road_num / 2), this.news, this.random);
    this.coming = assaultOn(stage, difficulty, this.random);
    this.ahead = world.clock.now() - world.real.now();
  }

  /** The start knows no enemies; whoever asks for it again sees those who are there appear. */
  begin(player: Player): void {
    this.admit(player);
    player.send(S2C_PVE_BATTLE_START_RESPONSE, { ...this.stamp, ...this.hero.describe() });
    for (const group of this.groups) this.news.add('Enemyappear', group.describe());
  }

  rejoin(player: Player): void {
    this.admit(player);
    player.send(S2C_PVE_REJOIN_RESPONSE, {
      ...this.stamp,
      ...this.hero.describe(),
      Enemylist: this.groups.map((group) => group.describe()),
      Params: JSON.stringify({ stageId: this.stage.id, normal: this.difficulty }),
    });
    this.hero.draw();
  }

  /** What the player has done is answered at once, or his shots would sound late. */
  take(player: Player, deeds: C2S_PVE_BATTLE_INFO_PACK_REQUEST): void {
    if (player !== this.player) return;
    const { hero } = this;
    // The client lets nobody shoot while he steps aside or changes guns: the shots of a pack came first.
    for (const attack of deeds.Playerattack) {
      const ahead = this.groups.filter(({ lane }) => lane === hero.lane);
      ahead.sort((one, other) => one.distance - other.distance);
      hero.use(attack, ahead, this.stamp.Stime);
      this.groups = this.groups.filter(({ standing }) => standing > 0);
    }
    for (const { X } of deeds.Playermove) if (X >= 1 && X <= this.field.road_num) hero.moveTo(X);
    for (const { Weaponid } of deeds.Playerreload) hero.reload(Weaponid);
    for (const { Weaponid } of deeds.Playerchangearms) hero.draw(Weaponid);
    this.send();
  }

  decide(player: Player, isWon: boolean): void {
    this.stop();
    player.world.battles.leave(player.account);
    const { stage, difficulty, field, hero, breaches } = this;
    settle(player, { isWon, stage, difficulty, field, hero, breaches, ms: this.frame * stepMs });
  }

  stop(): void {
    this.steps?.cancel();
    this.steps = null;
  }

  private get stamp() {
    return { Stime: Math.round(this.player.world.real.now() + this.ahead), Frame: this.frame };
  }

  private admit(player: Player): void {
    this.player = player;
    this.present = 0;
    this.steps ??= player.world.real.every(stepMs, () => this.step());
  }

  private step(): void {
    const { player, hero } = this;
    if (player.world.online.get(player.account.login) !== player) {
      this.stop();
      return;
    }
    this.frame += 1;
    this.present += stepMs;
    hero.pass(stepMs);
    if (this.present === briefingMs) hero.moveTo(hero.lane);
    if (this.present % strideMs !== 0) {
      // A reload that training has made short mustn't wait for the enemies' next stride.
      if (!this.news.isEmpty) this.send();
      return;
    }
    if (this.present >= pauses.opening) this.stride();
    if (hero.health === 0) this.news.add('Playerdie');
    this.send();
    // Nobody has come when his time was up: the field is clear, and the last fall has been heard out.
    const isCleared = this.present >= pauses.opening && this.untilNext <= 0;
    if (hero.health === 0 || isCleared) this.decide(player, hero.health > 0);
  }

  private stride(): void {
    for (const group of this.groups) group.advance(strideMs, this.field.road_num, this.random);
    for (const group of this.groups) this.strike(group);
    this.groups = this.groups.filter(({ distance }) => distance > 0);
    if (this.groups.length === 0) this.untilNext = Math.min(this.untilNext, pauses.breather);
    this.untilNext -= strideMs;
    const troop = this.untilNext <= 0 && this.coming.shift();
    if (troop) this.bringOn(troop);
  }

  private bringOn(troop: Troop): void {
    this.lastId += 1;
    const group = new Group(this.lastId, troop, this.random.between(1, this.field.road_num), this.news);
    this.groups.push(group);
    this.untilNext = troop.lead;
    this.news.add('Enemyappear', group.describe());
  }

  /** Each harm has a pack of its own, for a client reads only the first that it finds in one. */
  private strike(group: Group): void {
    const hasArrived = group.distance === 0;
    const harm = hasArrived ? group.blow : group.shoot(strideMs);
    if (harm === 0) return;
    if (hasArrived) this.breaches += 1;
    const record = { Enemyid: group.id, Playerhp: this.hero.suffer(harm) };
    this.news.add(hasArrived ? 'Enemydisappear' : 'Playerunderattack', record);
    this.send();
  }

  private send(): void {
    this.player.send(S2C_PVE_BATTLE_INFO_PACK_RESPONSE, this.news.take(this.stamp));
  }
}
