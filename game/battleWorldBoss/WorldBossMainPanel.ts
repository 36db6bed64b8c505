/** The lobby of the world boss, who keeps hours and is fought by a party. */
import { itemDataModel } from '../bag/itemDataModel';
import { ITEMTYEP } from '../bag/itemKinds';
import { gameSSPlayerHandler } from '../battleSingleSurvive/gameSSPlayerHandler';
import { BattleType } from '../lobby/battleType';
import { entriesAndHours } from '../lobby/hoursText';
import { firePowerText, LobbyPanel } from '../lobby/lobbyPanel';
import { Activity, getHegemonyGameOpenStatus } from '../lobby/openStatus';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { bossTeam } from './bossTeam';

/**
 * Keeps the boss's hours and the remaining entries current on the start button, and opens a party
 * when it is pressed. argsPanelData begins to listen for the server's answer before the button can
 * ask for it. The press sends the request, and created decides from the answer whether to go on to
 * the room.
 */
const medals = [101, 102].map((id) => ({ id, type: ITEMTYEP.MEDAL }));

export class WorldBossMainPanel extends LobbyPanel {
  protected readonly battleType = BattleType.worldBoss;
  protected readonly scene = 'GameBSPveScene';

  argsPanelData(): void {
    this.hear(S2CMsgDefine.S2C_BAMBOO_CREATE_GROUP_RESPONSE, this.created);
    this.everySecond(this.updateCountDown);
    this.updateCountDown();
    this.show({
      rule: { Label1: firePowerText(), Label3: 2070031 },
      reward: this.showPrizes(medals),
      demo16: 2070008,
      demo18: { Label1: 2800016 },
    });
  }

  actions = {
    demo16: () => this.clickUpdateWeapon(),
    demo18: () => {
      // The hours are read again at the press, so a boss who has closed meanwhile brings a message
      // and no request.
      if (!getHegemonyGameOpenStatus(Activity.worldBoss).isOpen) this.tell(2140006);
      else this.askServer(gameSSPlayerHandler.C2S_BAMBOO_CREATE_GROUP_REQUEST);
    },
  };

  /**
   * Runs once at opening and then each second, reading entries and hours afresh, so neither is
   * kept in the panel.
   */
  private updateCountDown(): void {
    const status = getHegemonyGameOpenStatus(Activity.worldBoss);
    this.write('demo18', {
      Label2: entriesAndHours(2800009, itemDataModel.bambooEnterNum, status),
    });
  }

  /**
   * A groupId of 0 means that no party came about; the player is told and stays here.
   */
  private created({ groupId }: { groupId: number }): void {
    if (groupId) this.go(bossTeam.panels.room);
    else this.tell(getStringByTag('lobby_noTeam'));
  }
}
