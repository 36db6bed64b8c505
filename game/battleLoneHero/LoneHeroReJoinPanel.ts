/** Asks the server for the battle that went on, or stood still, while the player was away. */
import { type ServerError, textOf, unspoken } from '../net/serverErrors';
import { ErrorCode } from '../proto/MessageError_pb';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { EntrancePanel } from './entrancePanel';
import { gamePlayerHandler } from './gamePlayerHandler';

export class LoneHeroReJoinPanel extends EntrancePanel {
  argsPanelData(): void {
    this.hear(S2CMsgDefine.S2C_PVE_REJOIN_RESPONSE, (battle) => {
      if (battle) this.stepAside();
      else this.giveUp(900039, 'main/GameMainPanel');
    });
    this.knock();
  }

  protected ask(): void {
    gamePlayerHandler.C2S_GD_REJOIN_REQUEST();
  }

  /** After any other error the battle still runs, and a double tap asks again. */
  protected override refused(error: ServerError): void {
    if (error.errorCode === ErrorCode.ERROR_BATTLENOTIN) super.refused(error);
    else if (unspoken.includes(error.errorCode)) this.tell(textOf(error));
  }
}
