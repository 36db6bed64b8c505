import { Component } from '../../../platform/platform';
import { switches } from '../../battle/field/sound/GamePVPBattleSound';
import { SoundSource } from '../../battle/field/sound/SoundSource';
import { ownHealthState } from '../../battle/health';
import { AudioManager } from '../../Manager/core/AudioManager';
import { trainedLevel } from '../../trainingBase/trainingBonuses';
import { AGILITY, FOCUS, STRENGTH } from '../../trainingBase/trainingKinds';
import { gameGDDataModel } from '../gameGDDataModel';
import { heardAt } from './places';

const Sound = { ready: 400001, music: 700002, heart: 400008, hit: 200017 };

/** Where the player's ears are, and all that he hears of himself. */
export class GameGDPlayerAudio extends Component {
  /** The alarm that enemies set off sounds here too. */
  source!: SoundSource;
  private readonly roleAudioData = gameGDDataModel.getGDRoleById();
  /** The state of health that he has last been told of. */
  private changeStatus = '';

  override onLoad(): void {
    this.source = new SoundSource(this, 19000, 'playerBackGroundAudio', 1);
    this.setPlayerBackGroundPos(0);
  }

  override onDestroy(): void {
    this.source.release();
  }

  setPlayerBackGroundPos(lane: number): void {
    const place = heardAt(lane);
    AudioManager.getInstance().setListenerPosition(place.x, 0, place.y);
    this.source.placeAt(place);
  }

  /** A shot, a click, a blow: whatever needs nothing but its tag. */
  playAudio(tag?: number): void {
    this.source.play(tag);
  }

  playBattleGroundAudio(): void {
    this.playAudio(Sound.music);
  }

  /** His heart beats through the whole battle, and is heard once it has reason. */
  playStatusAudio(): void {
    this.playAudio(Sound.heart);
  }

  playPlayerReadyAudio(): void {
    this.playAudio(Sound.ready);
  }

  playPlayerUnderAttackAudio(): void {
    this.source.play(Sound.hit, { suffix: '_0' });
  }

  playChangeStatusSwitchAudio(percent: number): void {
    const state = ownHealthState(percent);
    if (state !== this.changeStatus) {
      this.changeStatus = state;
      this.source.setSwitch(switches.health, state);
      this.playAudio(this.roleAudioData.first_person_injury);
    }
    this.source.setParameter('KQ_PlayerHealth_RTPC', Math.ceil(percent));
  }

  /** The hotter the gun, the more its shots hiss. */
  playPlayerNoHoldFireRTPC(percent: number): void {
    this.source.setParameter('KQ_CLUE_Deny_RTPC', Math.ceil(percent));
  }

  // Training shortens these three, and their sounds with them.

  playPlayerMoveAudio(): void {
    this.source.play(this.roleAudioData.tunnel_speed_sound, { suffix: trainedLevel(FOCUS) });
  }

  playPlayerChangeArmsAudio(tag: number): void {
    this.source.play(tag, { suffix: trainedLevel(STRENGTH) });
  }

  playPlayerReLoadingAudio(tag: number): void {
    this.source.play(tag, { suffix: trainedLevel(AGILITY) });
  }
}
