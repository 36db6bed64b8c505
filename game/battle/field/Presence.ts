/** How a monster or another player is there for the own player: seen or not, locked or not, and how he is. */
import type { Node } from '../../../platform/platform';
import { letBeHeard } from '../../Manager/core/speech/speech';
import { gameFBDataModel } from '../gameFBDataModel';
import { healthBand } from '../health';
import { partOf } from './actorNodes';
import { playClip, stopClip } from './clips';
import { followedBy, say } from './speech';

export class Presence {
  /** In per cent. */
  health: number;
  /** The band that the player knows of. */
  private enemyHpStatus: ReturnType<typeof healthBand>;
  private readonly name: string;
  private readonly icon: Node;
  private readonly lock: Node;
  private mark: 'hidden' | 'shown' | 'gone' = 'hidden';

  constructor(node: Node, name: string, health: number) {
    this.name = name;
    this.icon = partOf(node, 'icon');
    this.lock = partOf(node, 'lock');
    this.health = health;
    this.enemyHpStatus = healthBand(health);
  }

  show(): void {
    if (this.mark !== 'hidden') return;
    this.mark = 'shown';
    this.icon.active = true;
    playClip(this.icon, 'enemyFBShow');
    this.playPlayerStatusTTS();
    // Others may come into sight at the same moment, and the target is named last.
    letBeHeard();
  }

  hide(): void {
    if (this.mark !== 'shown') return;
    this.mark = 'hidden';
    this.lock.opacity = 0;
    playClip(this.icon, 'enemyFBhide');
  }

  select(quiet: boolean): void {
    if (this.mark === 'gone') return;
    this.lock.opacity = 255;
    if (!quiet) this.playPlayerStatusTTS();
  }

  unselect(): void {
    this.lock.opacity = 0;
  }

  /** The own player has hit: he hears when that has made a difference, unless it would cut the news of his death. */
  tellOfHit(): void {
    const band = healthBand(this.health);
    if (band && band !== this.enemyHpStatus && !gameFBDataModel.userIsDie) this.playPlayerStatusTTS();
  }

  /** The next hit tells the band anew. */
  forgetBand(): void {
    this.enemyHpStatus = healthBand(100);
  }

  /** Neither seen nor locked until `comeBack`. */
  go(): void {
    this.hide();
    this.unselect();
    this.mark = 'gone';
  }

  comeBack(): void {
    this.mark = 'hidden';
    // After a late revival the icon is still fading in.
    stopClip(this.icon);
    this.icon.opacity = 0;
  }

  private playPlayerStatusTTS(): void {
    const band = healthBand(this.health);
    this.enemyHpStatus = band;
    say(band ? followedBy(`${this.name},`, band.tag) : this.name);
  }
}
