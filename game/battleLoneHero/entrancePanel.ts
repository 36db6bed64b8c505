/** Lies over the battlefield until the server lets the player in. A double tap asks again; there is no way back. */
import { type Text, touch } from '../framework/touch';
import { SceneManager } from '../Manager/core/SceneManager';
import { UIManager } from '../Manager/core/UIManager';
import { type ServerError, textOf, unspoken } from '../net/serverErrors';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

export abstract class EntrancePanel extends touch {
  protected abstract ask(): void;

  protected knock(): void {
    this.openTopMenu = false;
    this.openReturnMenu = false;
    this.hear(S2CMsgDefine.S2C_ERROR_RESPONSE, this.refused);
    this.ask();
    this.awaitAnswer();
    this.show();
  }

  override onDoubleClick(fingers: number): void {
    super.onDoubleClick(fingers);
    this.ask();
    this.awaitAnswer();
  }

  /** Merely hidden, the panel would still take Enter, and ask for a battle in the middle of this one. */
  protected stepAside(): void {
    UIManager.getInstance().closePanel(this.node.name, true);
  }

  protected refused(error: ServerError): void {
    this.giveUp(unspoken.includes(error.errorCode) ? textOf(error) : '', 'battleLoneHero/LoneHeroMainPanel');
  }

  /** Without a reason where the player has been told one already. */
  protected giveUp(reason: Text, menu: 'battleLoneHero/LoneHeroMainPanel' | 'main/GameMainPanel'): void {
    this.answered();
    if (reason) this.tell(reason);
    this.onceHeard(() => SceneManager.getInstance().goLoadScene('GameStartScene', menu));
  }
}
