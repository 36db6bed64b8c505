/** Changes something about the player that the server keeps. */
import { touch } from '../framework/touch';
import type { PlayerRecord } from '../Manager/core/globalData';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';

export abstract class ProfilePanel<Row = unknown> extends touch<Row> {
  protected override isCostly = true;

  /** The server's answer is the player's new record: he hears what has changed, and the settings return. */
  protected awaitChange(inWords: (player: PlayerRecord) => string): void {
    this.hearOwnAnswer(S2CMsgDefine.S2C_USER_INFO_RESPONSE, (player: PlayerRecord) => {
      this.tell(inWords(player));
      this.go(this.back);
    });
  }

  back = 'people/PeopleMainPanel';
}
