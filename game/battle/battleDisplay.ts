import { Animation, type Atlas, Component, Label, type Node, Sprite } from '../../platform/platform';
import type { Weapon } from './records';

/** At which health, in per cent, each bar is shown. */
const bars: Record<string, (percent: number) => boolean> = {
  hpProgress1: (percent) => percent >= 80,
  hpProgress2: (percent) => percent >= 50 && percent < 80,
  hpProgress3: (percent) => percent >= 20 && percent < 50,
  hpProgress4: (percent) => percent >= 0 && percent < 50,
};

/** What is shown over a battle of any kind, for those who see. It draws what it is told and remembers nothing. */
export abstract class BattleDisplay<Cue extends string> extends Component {
  /** The node below which its parts stand. */
  protected abstract readonly root: string;
  /** The pictures of guns and magazines. */
  weaponList: Atlas | null = null;

  flash(...cues: Cue[]): void {
    for (const cue of cues) this.part(`animation/${cue}`)?.component(Animation)?.play();
  }

  updateHpProgress(percent: number): void {
    for (const [name, isShown] of Object.entries(bars)) {
      const bar = this.part(`hpNode/${name}`);
      if (bar) bar.active = isShown(percent);
    }
  }

  /** The wielded gun with its magazine, between the next gun and the one before. */
  updateUserWeaponIcon(guns: readonly Pick<Weapon, 'message'>[], wielded: number): void {
    const gun = (steps: number) => guns.at((wielded + steps) % guns.length)?.message;
    this.paint('weaponPos/weaponIcon1', gun(0)?.icon);
    this.paint('weaponPos/weaponIcon2', gun(1)?.icon);
    this.paint('weaponPos/weaponIcon3', gun(-1)?.icon);
    this.paint('magazine', gun(0)?.icon1);
  }

  playerClipNumberAnimation(rounds: number): void {
    this.showRounds(rounds);
    this.part('animation/bulletBg')?.component(Animation)?.play();
  }

  showRounds(rounds: number): void {
    const label = this.part('animation/bulletBg/bulletNum')?.component(Label);
    if (label) label.text = String(rounds);
  }

  private paint(path: string, frame = ''): void {
    const sprite = this.part(`IconNode/${path}`)?.component(Sprite);
    if (sprite) sprite.frame = (frame && this.weaponList?.frame(frame)) || null;
  }

  protected part(path: string): Node | null {
    return this.node.find(`${this.root}/${path}`);
  }
}
