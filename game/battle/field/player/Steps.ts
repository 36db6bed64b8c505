/** What the own player hears of his own moving: ground, turns and walls, the region, and which way he faces. */
import { platform } from '../../../../platform/platform';
import { getPeopleOtherState } from '../../../Manager/core/commonUtils';
import { globalData } from '../../../Manager/core/globalData';
import { fateOf, speakFirst } from '../../../Manager/core/speech/speech';
import { getStringByTag } from '../../../texts/stringGet';
import { gameFBDataModel } from '../../gameFBDataModel';
import { wrapped } from '../geometry';
import { OneAtATime } from '../sound/OneAtATime';
import { Owed, sayTag } from '../speech';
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
  private readonly facing: Owed;
  private readonly region: Owed;

  constructor(player: playerFBPrefab) {
    this.player = player;
    this.facing = new Owed(player);
    this.region = new Owed(player);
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
    if (!globalData.GlobalData_TouchExplor || !this.WallCollisionPrompt || platform.profile.page) return;
    if (this.facing.isBeingSaid || this.isHearingNews) return;
    if (this.player.playerAction === actions.idle && !this.facing.said) return;
    // Each eighth of the compass holds up to its left edge.
    const eighth = Math.ceil(wrapped(this.player.node.angle) / 45 - 0.5) % 8 || 0;
    if (eighth === this.facingStatus && !this.facing.isCutByName) return;
    this.facingStatus = eighth;
    this.facing.tell(() => speakFirst(getStringByTag(compass[eighth]) + getStringByTag(8500042)));
  }

  /** Whoever is led first hears so. */
  private get isHearingNews(): boolean {
    const { guidance } = this.player;
    return guidance !== undefined && !fateOf(guidance);
  }

  private tellRegion(): void {
    const { node, mapScript } = this.player;
    const region = gameFBDataModel.getRegionNameByName(mapScript.getRegionByPos(node));
    if (!region || region.id === this.regionData || this.isHearingNews) return;
    this.regionData = region.id;
    this.region.tell(() => sayTag(region.name));
  }
}
