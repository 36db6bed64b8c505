/** How a monster is heard. Its sounds follow the moves that the server passes on, whoever drives it. */
import type { Component, Point } from '../../../../platform/platform';
import type { MonsterRow } from '../../../config/field/monsters';
import { OneAtATime } from '../sound/OneAtATime';
import { SoundSource } from '../sound/SoundSource';
import { states } from './states';

const walking: number[] = [states.patrolling, states.alerted, states.searching, states.pursuing];
/** A hunter holds his breath. This client never sends a 6, but others may. */
const quiet: number[] = [states.alerted, states.searching, states.pursuing, 6, states.dead];

export class Voice {
  readonly source: SoundSource;
  /** Where the audio engine has it. */
  cashAudioPos: Point = { x: 0, y: 0 };
  private readonly kind: MonsterRow;
  private readonly at: Point;
  private readonly moveSoundType = new OneAtATime();
  private readonly idleSoundType = new OneAtATime();
  private isBreathing = false;

  constructor(monster: Component, kind: MonsterRow) {
    this.source = new SoundSource(monster, monster.instanceId, `EnemyAudio${monster.instanceId}`);
    this.kind = kind;
    this.at = monster.node;
  }

  follow(): void {
    if (!this.hasMoved) return;
    this.cashAudioPos = { x: this.at.x, y: this.at.y };
    this.source.placeAt(this.cashAudioPos);
  }

  soundAs(role: number): void {
    if (walking.includes(role)) this.step();
    else this.standStill();
    if (role === states.waiting) this.breathe();
    else if (quiet.includes(role)) this.holdBreath();
  }

  private get hasMoved(): boolean {
    return this.at.x !== this.cashAudioPos.x || this.at.y !== this.cashAudioPos.y;
  }

  private step(): void {
    const { foot_music } = this.kind;
    this.idleSoundType.forget();
    if (!foot_music || this.moveSoundType.isPlaying || !this.hasMoved) return;
    this.source.play(foot_music, { notices: this.moveSoundType.begin() });
  }

  private standStill(): void {
    if (this.moveSoundType.isPlaying) this.source.stop(this.kind.foot_music);
    this.moveSoundType.forget();
  }

  private breathe(): void {
    const { non_combat_music, pant_music } = this.kind;
    if (!this.idleSoundType.isPlaying)
      this.source.play(non_combat_music, { notices: this.idleSoundType.begin() });
    // Breath is a loop: it needn't be begun twelve times a second.
    if (!this.isBreathing) this.source.play(pant_music);
    this.isBreathing = true;
  }

  private holdBreath(): void {
    if (!this.isBreathing) return;
    this.isBreathing = false;
    this.source.stop(this.kind.pant_music);
    this.source.stop(this.kind.non_combat_music);
  }
}
