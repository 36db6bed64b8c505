/** What the own player hears of his own moving: ground, turns and walls, the region, and which way he faces. */
import { platform } from '../../../../platform/platform';
import { getPeopleOtherState } from '../../../Manager/core/commonUtils';
import { globalData } from '../../../Manager/core/globalData';
import {
  hasJustBegun,
  isQuiet,
  justSaid,
  type Said,
  secondsToHear,
  speakFirst,
} from '../../../Manager/core/speech/speech';
import { UIManager } from '../../../Manager/core/UIManager';
import { getStringByTag } from '../../../texts/stringGet';
import { gameFBDataModel } from '../../gameFBDataModel';
import { wrapped } from '../geometry';
import { OneAtATime } from '../sound/OneAtATime';
import { Owed, say } from '../speech';
import { actions } from './Legs';
import type { playerFBPrefab } from './playerFBPrefab';

/** North first, then round to the left. */
const compass = [8500040, 8500053, 8500039, 8500054, 8500038, 8500051, 8500037, 8500052];

/** Nobody understands what is cut sooner. */
const understoodMs = 1000;

export class Steps {
  private readonly WallCollisionPrompt = getPeopleOtherState('WallCollisionPrompt');
  private readonly moveAudio = new OneAtATime();
  /** What he has been told last. */
  private regionData?: string;
  private facingStatus = 0;
  private readonly player: playerFBPrefab;
  /** Since the server has placed him: until then, nobody tells him where he is and which way he faces. */
  hasMoved = false;
  /** The last time that he was told which way he faces, and the first since he has turned that way or taken a gun. */
  private facing?: Said;
  private facingSince = 0;
  private readonly region: Owed;

  constructor(player: playerFBPrefab) {
    this.player = player;
    this.region = new Owed(player);
  }

  /** The next sound, as soon as the last one is over. */
  sound(): void {
    if (this.moveAudio.isPlaying) return;
    const { node, legs, audioScript: audio, mapScript, roleMoveData: role } = this.player;
    const { moveData, walls } = legs;
    const notices = this.moveAudio.begin();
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

  /** Where he is and which way he faces, as soon as he has heard what has come of his own doing, or left a panel. */
  tell(): void {
    const { playerAction, outcome } = this.player;
    this.hasMoved ||= playerAction !== actions.idle;
    if (!this.hasMoved || UIManager.getInstance().isAnyShown) return;
    if (outcome === justSaid() && secondsToHear() > 1) {
      // The direction that this has cut at once comes before whatever follows, for in a fight there is no pause.
      const toldAt = Math.max(this.facing?.at ?? 0, this.facingSince);
      if (outcome.at - toldAt < understoodMs) this.facingSince = platform.clock.now();
      return;
    }
    this.tellRegion();
    if (playerAction !== actions.busy) this.playPlayerFacingTTS();
  }

  /** He turns faster than the voice speaks: what he has turned past meanwhile is left out, or it would lag behind. */
  private playPlayerFacingTTS(): void {
    if (!globalData.GlobalData_TouchExplor || !this.WallCollisionPrompt || platform.profile.page) return;
    if (this.facing === justSaid() && !isQuiet()) return;
    // Each eighth of the compass holds up to its left edge.
    const eighth = Math.ceil(wrapped(this.player.node.angle) / 45 - 0.5) % 8 || 0;
    const isNews = eighth !== this.facingStatus;
    if (!isNews && !this.hasMissedFacing) return;
    this.facingStatus = eighth;
    speakFirst(getStringByTag(compass[eighth]) + getStringByTag(8500042));
    this.facing = justSaid();
    if (isNews) this.facingSince = this.facing.at;
  }

  /** Cut at once, it is told again before what has cut it; cut later, once that must have been heard. */
  private get hasMissedFacing(): boolean {
    if (!this.facing || this.facing.endedAt) return false;
    return secondsToHear() <= 1 || (hasJustBegun() && justSaid().at - this.facingSince < understoodMs);
  }

  private tellRegion(): void {
    const { node, mapScript } = this.player;
    const region = gameFBDataModel.getRegionNameByName(mapScript.getRegionByPos(node));
    if (!region || region.id === this.regionData) return;
    this.regionData = region.id;
    this.region.tell(() => say(mapScript.regionNameAt(node)));
  }
}
