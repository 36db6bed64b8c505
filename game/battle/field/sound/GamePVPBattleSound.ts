/** The own player's ears, and every sound that is his own. Other actors sound from objects of their own. */
import { Component, type Point } from '../../../../platform/platform';
import type { GroundRow } from '../../../config/map_areacfg';
import { AudioManager } from '../../../Manager/core/AudioManager';
import { getAudioByTag } from '../../../texts/stringGet';
import { trainedLevel } from '../../../trainingBase/trainingBonuses';
import { AGILITY, FOCUS, STRENGTH } from '../../../trainingBase/trainingKinds';
import type { Pose } from '../../gameFBDataModel';
import { ownHealthState } from '../../health';
import { sayTag } from '../speech';
import { type Notices, SoundSource } from './SoundSource';

export const switches = {
  health: 'KQ_Player_Health_SwitchGroup',
  ground: 'KQ_Player_GroundMaterial_SwitchGroup',
  direction: 'KQ_Player_WalkDirection',
};

/**
 * The field's y goes to the engine as its third coordinate and this height as its second. The
 * listener and the two sources that move with the player share it, so no distance lies between
 * them.
 */
const earHeight = 5;
/** Where a wall is heard, by the side on which it is touched. */
const wallPlaces: Record<number, Point> = {
  1: { x: -5, y: 0 },
  2: { x: 5, y: 0 },
  3: { x: 0, y: -5 },
  4: { x: 0, y: 5 },
};

/**
 * Without a tag nothing sounds, but notices still hear "EndOfEvent" after a second, so whoever
 * waits for the end goes on.
 */
type Play = (tag: number | undefined, notices?: Notices) => void;

/**
 * A method here picks one of three sources, adds a suffix, switch or parameter where the sound
 * needs one, and leaves the lookup and the posting to SoundSource. The sources exist from onLoad
 * on.
 */
export class GamePVPBattleSound extends Component {
  /** Music, movement and the cues of the field. */
  private _BackGroundAudio!: SoundSource;
  /** Guns, hits and the lock. */
  private _PlayerSoundId!: SoundSource;
  /** The wall that he brushes. */
  private _PlayerMoveAudioId!: SoundSource;
  /**
   * The last state, ground and direction are kept so that the same one reported again sets no
   * switch. They start undefined, so the first report counts as a change.
   */
  private changeStatus?: string;
  private changeGroundStatus?: string;
  private changeBackStatus?: string;

  /**
   * The source is read at the call, since these fields are set before onLoad makes the sources.
   * Both functions must stay above the names that share them, because class fields are filled from
   * top to bottom.
   */
  private readonly around: Play = (tag, notices) => this._BackGroundAudio.play(tag, { notices });
  private readonly inHand: Play = (tag, notices) => this._PlayerSoundId.play(tag, { notices });

  readonly playGameBgmAudio = this.around;
  readonly playMapchangeAudio = this.around;
  readonly playPlayerAdmissionAudio = this.around;
  readonly playPlayerDieAudio = this.around;
  readonly playPlayerTurnLeftAudio = this.around;
  readonly playPlayerTurnRightAudio = this.around;
  readonly playPlayerTurnBackAudio = this.around;
  readonly playPlayerRollLeftAudio = this.around;
  readonly playPlayerRollRightAudio = this.around;
  readonly playPlayerBoomAudio = this.around;
  readonly playPlayerHealingAudio = this.around;
  readonly playWeaponKillSound = this.around;

  readonly playPlayerFireAudio = this.inHand;
  readonly playPlayerNoFireAudio = this.inHand;
  readonly playPlayerNoHoldFireAudio = this.inHand;
  readonly playPlayerSKillAudio = this.inHand;
  readonly playPlayerPickUpAudio = this.inHand;
  readonly playPlayerChangeLookEnemyAudio = this.inHand;

  readonly playMessageTipsAudio = () => this.around(220004);
  readonly playStatusAudio = () => this.around(400008);
  readonly playkillOtherAudio = () => this.around(200035);
  readonly playSkillGetAudio = () => this.around(200036);
  readonly playSkillLostAudio = () => this.around(200037);

  /**
   * The ids tell the three apart in the engine. The last argument makes a sound that can't be
   * played report its end after 1 second instead of 0.5.
   */
  override onLoad(): void {
    this._BackGroundAudio = new SoundSource(this, 29000, 'FBBackGroundAudio', 1);
    this._PlayerSoundId = new SoundSource(this, 21000, 'FBPlayerSoundAudio', 1);
    this._PlayerMoveAudioId = new SoundSource(this, 21001, 'FBPlayerMoveAudio', 1);
  }

  override onDestroy(): void {
    for (const source of [this._PlayerSoundId, this._BackGroundAudio, this._PlayerMoveAudioId]) {
      // Stopped while the engine still knows the id; release alone is meant to let a last cry ring
      // on.
      source.silence();
      source.release();
    }
  }

  /**
   * Ears and sources move together, or his own steps would be heard from where he last stood. The
   * brushed wall has a place of its own, set by setplayPlayerRubbedWallAudioPos.
   */
  setPlayerBackGroundPos(pose: Pose): void {
    const [faceX, faceY] = [pose.faceX, pose.faceY].map((part) => Math.round(part * 100) / 100);
    AudioManager.getInstance().setListenerPosition(pose.x, earHeight, pose.y, faceX, 0.5, faceY);
    this._BackGroundAudio.placeAt(pose, earHeight);
    this._PlayerSoundId.placeAt(pose, earHeight);
  }

  /** Training makes an action quicker, and its sound with it. */
  playPlayerMoveAudio(tag: number, notices?: Notices): void {
    // The level is appended to the event's name as it is: level 2 asks for the stem followed by 2.
    this._BackGroundAudio.play(tag, { suffix: trainedLevel(FOCUS), notices });
  }

  playPlayerChangeArmsAudio(tag: number, notices?: Notices): void {
    this._PlayerSoundId.play(tag, { suffix: trainedLevel(STRENGTH), notices });
  }

  playPlayerReLoadingAudio(tag: number, notices?: Notices): void {
    this._PlayerSoundId.play(tag, { suffix: trainedLevel(AGILITY), notices });
  }

  playPlayerUnderAttackAudio(tag: number, variant: number): void {
    this._PlayerSoundId.play(tag, { suffix: `_${variant}` });
  }

  playMapchangeTTSAudio(textTag: number): void {
    sayTag(textTag);
  }

  setplayPlayerRubbedWallAudioPos({ type, posX, posY }: { type: number; posX: number; posY: number }): void {
    // A touch of type 1 at 300, 200 is heard at 295, 200. An unknown type is heard at the given
    // point itself.
    const { x, y } = wallPlaces[type] ?? { x: 0, y: 0 };
    this._PlayerMoveAudioId.placeAt({ x: posX + x, y: posY + y });
  }

  playPlayerRubbedWallAudio(notices?: Notices): void {
    // Sounds where the source was last placed, so the position must be set first.
    this._PlayerMoveAudioId.play(800001, { notices });
  }

  /** The sound of the injury comes when it has become another; the heart hears of every change. */
  playChangeStatusSwitchAudio(tag: number, percent: number): void {
    // 80 still gives Healthy, 79 gives Soft and 0 gives Dead, so a fall from 100 to 85 brings no
    // new sound.
    const state = ownHealthState(percent);
    if (state !== this.changeStatus && tag) {
      // The switch goes first, since the sound that follows is chosen by it.
      this._BackGroundAudio.setSwitch(switches.health, state);
      this.around(tag);
    }
    this.changeStatus = state;
    this.playChangePlayerHealthRTPCAudio(percent);
  }

  playChangePlayerHealthRTPCAudio(percent: number): void {
    if (percent) this._BackGroundAudio.setParameter('KQ_PlayerHealth_RTPC', percent);
  }

  playPlayerNoHoldFireRTPC(heatPercent: number): void {
    // Rounded up, so that the slightest heat already counts: 0.2 gives 1.
    this._PlayerSoundId.setParameter('KQ_CLUE_Deny_RTPC', Math.ceil(heatPercent));
  }

  playChangeGroundSwitchAudio(ground: GroundRow | undefined): void {
    if (!ground || ground.id === this.changeGroundStatus) return;
    this.changeGroundStatus = ground.id;
    stepOn(ground, this._BackGroundAudio);
  }

  playChangeBackSwitchAudio(direction: 'Forward' | 'Behind'): void {
    if (direction === this.changeBackStatus) return;
    this.changeBackStatus = direction;
    this._BackGroundAudio.setSwitch(switches.direction, direction);
  }
}

/** From now on the steps that come from this source sound like this ground. */
export function stepOn(ground: GroundRow, feet: SoundSource): void {
  // A ground without a sound of its own leaves the previous material in force.
  const material = getAudioByTag(ground.area);
  if (material) feet.setSwitch(switches.ground, material);
}
