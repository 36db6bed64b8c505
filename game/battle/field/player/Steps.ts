/** What the own player hears of his own moving: ground, turns and walls, the region, and which way he faces. */
import { platform } from '../../../../platform/platform';
import { getPeopleOtherState } from '../../../Manager/core/commonUtils';
import { GlobalTTSManager } from '../../../Manager/core/root';
import { secondsToHear } from '../../../Manager/core/speech/speech';
import { getStringByTag } from '../../../texts/stringGet';
import { gameFBDataModel } from '../../gameFBDataModel';
import { wrapped } from '../geometry';
import { OneAtATime } from '../sound/OneAtATime';
import { sayTag } from '../speech';
import { actions } from './Legs';
import type { playerFBPrefab } from './playerFBPrefab';

/** North first, then round to the left. */
const compass = [8500040, 8500053, 8500039, 8500054, 8500038, 8500051, 8500037, 8500052];

export class Steps {
  private readonly WallCollisionPrompt = getPeopleOtherState('WallCollisionPrompt');
  private readonly moveAudio = new OneAtATime();
  /** What he has been told last. */
  private regionData?: string;
  private facingStatus = 0;
  private readonly player: playerFBPrefab;
  private isTellingFacing = false;

  constructor(player: playerFBPrefab) {
    this.player = player;
  }

  /** The next sound, as soon as the last one is over. */
  sound(): void {
    if (this.moveAudio.isPlaying) return;
    const { node, legs, audioScript: audio, mapScript, roleMoveData: role } = this.player;
    const { moveData, walls } = legs;
    const notices = this.moveAudio.begin();
    this.tellRegion();
    audio.playChangeGroundSwitchAudio(gameFBDataModel.getMoveAudioByName(mapScript.getTiledTileByPos(node)));
    if (moveData.x === 1) audio.playPlayerTurnRightAudio(role.change_right, notices);
    else if (moveData.x === -1) audio.playPlayerTurnLeftAudio(role.change_lift, notices);
    else if (walls.isWallCollision) {
      audio.setplayPlayerRubbedWallAudioPos({ type: walls.isWallCollision, posX: node.x, posY: node.y });
      audio.playPlayerRubbedWallAudio(notices);
    } else {
      audio.playChangeBackSwitchAudio(moveData.y < 0 ? 'Behind' : 'Forward');
      audio.playPlayerMoveAudio(role.foot_music, notices);
    }
  }

  /** He turns faster than the voice speaks: what he has turned past meanwhile is left out, or it would lag behind. */
  playPlayerFacingTTS(): void {
    if (this.isTellingFacing || !this.WallCollisionPrompt || platform.profile.page) return;
    // Each eighth of the compass holds up to its left edge.
    const eighth = Math.ceil(wrapped(this.player.node.angle) / 45 - 0.5) % 8 || 0;
    if (eighth === this.facingStatus || this.isHearingNews) return;
    this.facingStatus = eighth;
    this.isTellingFacing = true;
    const ended = this.player.whileAlive(() => {
      this.isTellingFacing = false;
      const { playerAction, userIsDie } = this.player;
      if (playerAction === actions.idle && !userIsDie) this.playPlayerFacingTTS();
    });
    GlobalTTSManager.TTSSpeak(getStringByTag(compass[eighth]) + getStringByTag(8500042), ended);
  }

  /** Whoever is led first hears the news of his way, which has ended a second before `secondsToHear` says 0. */
  private get isHearingNews(): boolean {
    return this.player.playerAction === actions.led && secondsToHear() > 1;
  }

  private tellRegion(): void {
    const { node, mapScript } = this.player;
    const region = gameFBDataModel.getRegionNameByName(mapScript.getRegionByPos(node));
    if (!region || region.id === this.regionData || this.isHearingNews) return;
    this.regionData = region.id;
    sayTag(region.name);
  }
}
