/** Fights the Lone Hero's battles as the guide book tells: ask where the nearest is, go there, take the gun that fits. */
import type { Perception } from './ears';
import { Pilot } from './Pilot';

/** As the guns follow each other, and as an enemy comes through them. */
const ranges = ['long', 'mid', 'close'];
const alarms = ['Far', 'Mid', 'Close'];

/** Milliseconds: what a step aside or a change of guns takes, and how long he waits for the answer to a question. */
const [busy, answering] = [900, 1800];

export class LanePilot extends Pilot {
  /** 0 until he has been told. */
  private lane = 0;
  /** Where he believes the nearest enemy to be; 0 when he doesn't know. */
  private enemyLane = 0;
  /** Places in `ranges`: of his gun, and of the nearest enemy as the alarm tells it. */
  private gun = 0;
  private range = 0;
  private alarmAt = Number.NEGATIVE_INFINITY;
  /** Shots since he has last heard one hit. */
  private misses = 0;
  private isEmpty = false;
  private isHurt = false;
  private askedAt = Number.NEGATIVE_INFINITY;
  /** What was said before this time is older than his last step. */
  private movedAt = 0;

  /** Answers "Victory" or "Defeat". */
  async fightToTheEnd(): Promise<string> {
    return (await this.fightUntil(/^(Victory|Defeat)$/)).speech;
  }

  protected notice(heard: Perception): void {
    if (heard.speech) this.understand(heard);
    else this.recognise(heard);
  }

  private understand({ speech, at }: Perception): void {
    const gun = /^(\w+)-range /.exec(speech)?.[1].toLowerCase();
    if (gun) this.gun = ranges.indexOf(gun);
    const [, where, about] = /^(Your lane|Lane \d), (.*)$/.exec(speech) ?? [];
    if (!where) return;
    const lane = where === 'Your lane' ? 0 : Number(where.at(-1));
    const isCurrent = at > this.movedAt;
    if (about === '' && isCurrent) this.lane = lane;
    // A newcomer is the furthest of all, and has to wait while there are others.
    const isBehindOthers = about.endsWith('appears') && this.enemyLane > 0;
    if (about !== '' && !isBehindOthers && (lane > 0 || isCurrent)) this.aimAt(lane || this.lane);
  }

  private recognise({ sound, states, at }: Perception): void {
    const alarm = /DistanceAlarm_(\w+)/.exec(sound)?.[1];
    if (alarm) [this.range, this.alarmAt] = [alarms.indexOf(alarm), at];
    if (sound.includes('Hitmarker')) this.misses = 0;
    if (sound.includes('Fire_Dry')) this.isEmpty = true;
    if (sound.includes('reload')) this.isEmpty = false;
    if (/ALLKill|HitBottom/.test(sound)) this.enemyLane = 0;
    if (sound.startsWith('KQ_PlayerHealthUI'))
      this.isHurt = states.includes('Mid') || states.includes('Heavy');
  }

  protected async act(): Promise<void> {
    const { leftZone, rightZone, wait } = this.hands;
    if (this.lane === 0) return;
    if (this.misses > 3) this.enemyLane = 0;
    if (this.isHurt) {
      this.isHurt = false;
      await rightZone.stroke('up', 'down');
    } else if (this.isEmpty) {
      await Promise.all([rightZone.slide('up'), wait(busy / 1000)]);
    } else if (this.enemyLane === 0) await this.ask();
    else if (this.enemyLane !== this.lane) {
      const step = Math.sign(this.enemyLane - this.lane);
      this.movedAt = this.now();
      this.lane += step;
      await Promise.all([leftZone.slide(step < 0 ? 'left' : 'right'), wait(busy / 1000)]);
    } else if (this.gun !== this.neededGun) {
      const isNext = (this.gun + 1) % ranges.length === this.neededGun;
      this.gun = this.neededGun;
      await Promise.all([rightZone.slide(isNext ? 'right' : 'left'), wait(busy / 1000)]);
    } else if (this.isAlarmed) {
      this.misses += 1;
      await this.shoot();
    }
  }

  private get isAlarmed(): boolean {
    return this.now() - this.alarmAt < 1400;
  }

  /** Whoever is still out of reach will come into the long range first. */
  private get neededGun(): number {
    return this.isAlarmed ? this.range : 0;
  }

  private aimAt(lane: number): void {
    this.enemyLane = lane;
    this.misses = 0;
  }

  private async ask(): Promise<void> {
    if (!this.isAlarmed || this.now() - this.askedAt < answering) return;
    this.askedAt = this.now();
    await this.hands.leftZone.slide('up');
  }
}
