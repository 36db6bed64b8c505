/** Asks the server to begin the chosen stage. */
import type { ServerError } from '../net/serverErrors';
import { ErrorCode } from '../proto/MessageError_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { EntrancePanel } from './entrancePanel';
import { gamePlayerHandler } from './gamePlayerHandler';
import type { StageToPlay } from './startStage';

export class LoneHeroStartCGPanel extends EntrancePanel {
  private stage!: StageToPlay;

  argsPanelData(stage: StageToPlay): void {
    // Has to be kept before knock, which calls ask at once; ask reads the stage from here, and so
    // does a double tap that repeats it.
    this.stage = stage;
    this.write('battleCG', { stage: stage.info.name });
    // Listened for before the request goes out, so that the answer can't slip past.
    this.hear(S2CMsgDefine.S2C_PVE_BATTLE_START_RESPONSE, this.stepAside);
    this.knock();
  }

  protected ask(): void {
    const { info, stageDiff } = this.stage;
    gamePlayerHandler.C2S_GD_BATTLE_START_REQUEST({ stageId: info.id, normal: stageDiff });
  }

  protected override refused(error: ServerError): void {
    // A battle is already running, so the player is led to rejoin it instead of being sent back to
    // the menu.
    if (error.errorCode === ErrorCode.ERROR_BATTLEIN) this.go('battleLoneHero/LoneHeroReJoinPanel');
    else super.refused(error);
  }
}
