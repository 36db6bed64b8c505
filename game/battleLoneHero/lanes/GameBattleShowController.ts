import { Animation, Drawing, platform, Sprite } from '../../../platform/platform';
import { BattleDisplay } from '../../battle/battleDisplay';
import { range } from '../../config/rows';
import { writeLabel } from '../../Manager/core/commonUtils';
import type { CarriedArm } from '../records';
import { drawLane } from './dial';
import { angleOf, laneBeside } from './places';

/** The signs that flash up when something happens to the player, by the names of their nodes. */
export type Cue =
  | 'moveLast'
  | 'moveNext'
  | 'checkStatus'
  | 'armLast'
  | 'armNext'
  | 'reload'
  | 'fire'
  | 'weakShot'
  | 'tooHot'
  | 'notReady'
  | 'grenade'
  | 'healing'
  | 'zhiliao'
  | 'chudi';

/** The battle in lanes for those who see: a dial with the player in its middle, between his two hands. */
export class GameBattleShowController extends BattleDisplay<Cue> {
  protected readonly root = 'showNode';
  private lanes = 0;

  async initGameBackGroundPic(name: string): Promise<void> {
    const ground = this.node.find('gameBG')?.component(Sprite);
    const picture = await platform.assets.frame(`map/GDBackGround/${name}`);
    if (ground && picture) ground.frame = picture;
  }

  initShowPosNum(lanes: number, lane: number): void {
    this.lanes = lanes;
    const dial = this.part('posNode/lanes')?.component(Drawing);
    const own = this.part('posNode/playerPos')?.component(Drawing);
    dial?.clear();
    own?.clear();
    for (const each of range(1, lanes)) drawLane(dial, angleOf(each), 'faint');
    drawLane(own, 0, 'bright');
    for (const [before, number] of (this.part('posNode/lanes')?.children ?? []).entries()) {
      number.active = before < lanes;
    }
    this.updatePlayerPos(lane);
  }

  updatePlayerPos(lane: number): void {
    this.updatePlayerPosLabel(lane);
    const dial = this.part('posNode/playerPos');
    dial?.stopActions();
    dial?.run({ seconds: 0.15, turnTo: angleOf(lane) });
  }

  private updatePlayerPosLabel(lane: number): void {
    const numbers = [lane, laneBeside(lane, 1, this.lanes), laneBeside(lane, -1, this.lanes)];
    for (const [place, number] of numbers.entries()) {
      writeLabel(this.part('posNode/posLabelBG'), `pos${place + 1}`, String(number));
    }
  }

  /** Each class of guns has two flashes at its muzzle; the last round of a clip shows none. */
  playFireAnimation(gunType: number, roundsLeft: number): void {
    this.flash('fire');
    this.showRounds(roundsLeft);
    const muzzle = this.part('posNode/playerPos/fireAnim')?.component(Animation);
    const clip = 7 - 2 * gunType + (platform.random() < 1 / 3 ? 0 : 1);
    if (roundsLeft > 0) muzzle?.play(`AnimationWeaponFire${clip}`);
  }

  playChangeArmsAnimation(rounds: number, guns: readonly CarriedArm[], index: number): void {
    this.playerClipNumberAnimation(rounds);
    this.updateUserWeaponIcon(guns, index);
  }
}
