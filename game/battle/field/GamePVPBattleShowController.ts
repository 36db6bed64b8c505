import { BattleDisplay } from '../battleDisplay';

/** The signs that flash up when the player does something, by the names of their nodes. */
export type Cue =
  | 'fire'
  | 'weakShot'
  | 'tooHot'
  | 'notReady'
  | 'armLast'
  | 'armNext'
  | 'reload'
  | 'changeEnemy'
  | 'grenade'
  | 'healing'
  | 'zhiliao'
  | 'turnBack'
  | 'jumpRight'
  | 'jumpLeft'
  | 'pickup';

/** The display over the field. */
export class GamePVPBattleShowController extends BattleDisplay<Cue> {
  protected readonly root = 'BattleUI';
}
