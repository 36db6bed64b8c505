/** Somebody who fights on the field by ear: he turns to what he hears, walks up to it, and shoots when the range cue sounds. */
import type { GamePlayer } from '../driver/gamePlayer';
import type { Perception } from './ears';
import { Legs } from './Legs';
import { Pilot } from './Pilot';

/** What he has come for. */
export interface Plan {
  /** Whether the other players are his mates, whom he follows when he hears nothing better. */
  others: 'mates' | 'rivals';
  /** When he hears this, he stops looking for fights and makes for the way out. */
  leavesOn?: RegExp;
  /** Seconds for which he ignores loot after a pick: where weapons are swapped, the old one lies at his feet. */
  contentFor?: number;
}

const sounds = {
  monster: /Enemy|Boss[AB]|HYJJ|ZDR|Hitmarker|Airdrop_Tank/,
  dying: /Defeated/,
  player: /Gun_TPP|Footstep_Level|3P_(Roll|Movement)/,
  loot: /Item_Exist/,
  wall: /HitWall/,
  range: /DistanceAlarm_(Far|Mid|Close)/,
  empty: /Fire_Dry/,
  pickedUp: /PickUp/,
  revival: /Global_Revive/,
  health: /PlayerHealthUI/,
};
/** The guns as he changes through them, by the cue that sounds at their range. */
const guns = ['Far', 'Mid', 'Close'];
/** Milliseconds: until a cue would have come again, until he no longer trusts a sound's place, and between two kits. */
const [cueLasts, remembered, kitTakes] = [1400, 5000, 91_000];
/** The loudness of what lies within arm's reach. */
const withinReach = 0.58;

interface Clue {
  at: number;
  direction: number;
  loudness: number;
}

export class FieldPilot extends Pilot {
  private readonly legs = new Legs(this.hands, this.now);
  private readonly clues: Record<'foes' | 'mates', Clue[]> = { foes: [], mates: [] };
  private range = { gun: 0, until: 0 };
  private gun = 0;
  private isEmpty = false;
  private isHurt = false;
  private healsAt = 0;
  private picksAt = 0;
  private isLeaving = false;
  private isAskedToLeave = false;
  private idleUntil = 0;

  constructor(
    player: GamePlayer<unknown>,
    private readonly plan: Plan,
  ) {
    super(player);
  }

  protected notice(heard: Perception): void {
    const { at, sound, speech, states, bearing } = heard;
    const range = sounds.range.exec(sound);
    if (range) this.range = { gun: guns.indexOf(range[1]), until: at + cueLasts };
    if (sounds.empty.test(sound)) this.isEmpty = true;
    if (sounds.wall.test(sound)) this.legs.bump(heard);
    if (this.plan.leavesOn?.test(speech)) this.isLeaving = true;
    if (speech.includes('Take the exit')) this.isAskedToLeave = true;
    if (bearing === undefined) {
      if (sounds.health.test(sound)) this.isHurt = states.includes('Mid') || states.includes('Heavy');
      if (sounds.revival.test(sound)) this.idleUntil = at + 2200;
      if (sounds.pickedUp.test(sound)) this.picksAt = at + (this.plan.contentFor ?? 1) * 1000;
    } else if (sounds.dying.test(sound)) this.clues.foes = [];
    else if (sounds.monster.test(sound)) this.clues.foes.push(this.clue(heard));
    else if (sounds.player.test(sound))
      this.clues[this.plan.others === 'mates' ? 'mates' : 'foes'].push(this.clue(heard));
  }

  protected async act(): Promise<void> {
    const { hands, legs } = this;
    const now = this.now();
    if (now < this.idleUntil) return;
    if (this.isAskedToLeave) {
      this.isAskedToLeave = false;
      this.idleUntil = now + 5000;
      await hands.slide('right');
      return hands.doubleTap();
    }
    if (this.isHurt && now >= this.healsAt) {
      this.healsAt = now + kitTakes;
      this.isHurt = false;
      return hands.rightZone.stroke('up', 'down');
    }
    if (now < this.range.until) return this.fight();

    const lasting = this.ears.lasting();
    const around = (kind: RegExp) =>
      lasting.filter(({ sound }) => kind.test(sound)).map((one) => this.clue(one));
    const loot = now < this.picksAt ? undefined : loudest(around(sounds.loot));
    const foe = loudest([...this.recent('foes'), ...around(sounds.monster)]);
    if (loot && loot.loudness >= withinReach) return this.pickUp();
    const isLootFirst = loot && (this.isLeaving || !foe || foe.loudness < Math.min(0.4, loot.loudness));
    const goal = isLootFirst ? loot : (foe ?? loudest(this.recent('mates')));
    return legs.goTowards(goal?.direction ?? legs.heading);
  }

  private async fight(): Promise<void> {
    const { rightZone, wait } = this.hands;
    const steps = (this.range.gun - this.gun + guns.length) % guns.length;
    if (steps === 0 && !this.isEmpty) return this.shoot();
    await rightZone.slide(steps === 0 ? 'up' : steps === 1 ? 'right' : 'left');
    this.gun = this.range.gun;
    await wait(1.05);
    this.isEmpty = false;
  }

  private async pickUp(): Promise<void> {
    this.picksAt = this.now() + 1500;
    await this.hands.leftZone.doubleTap();
    // He listens whether he is asked something.
    await this.hands.wait(this.plan.leavesOn ? 2.5 : 0.3);
  }

  private clue(heard: Perception): Clue {
    return { at: heard.at, direction: this.legs.directionOf(heard), loudness: heard.loudness };
  }

  private recent(whose: keyof FieldPilot['clues']): Clue[] {
    this.clues[whose] = this.clues[whose].filter(({ at }) => this.now() - at < remembered);
    return this.clues[whose];
  }
}

/** Of two that are about as loud, the newer. */
function loudest(clues: Clue[]): Clue | undefined {
  const weight = ({ at, loudness }: Clue) => loudness + at / 100_000;
  return [...clues].sort((one, other) => weight(other) - weight(one))[0];
}
