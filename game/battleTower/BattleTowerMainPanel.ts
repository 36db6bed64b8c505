/** The lobby of the battle tower: the floor on which the player stands. */
import { gameSSPlayerHandler } from '../battleSingleSurvive/gameSSPlayerHandler';
import { BattleType } from '../lobby/battleType';
import { firePowerText, LobbyPanel } from '../lobby/lobbyPanel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { firstClearText } from './firstClearText';
import { towerDataModel } from './towerDataModel';
import { towerHandler } from './towerHandler';

export class BattleTowerMainPanel extends LobbyPanel {
  protected override isCostly = true;
  protected readonly battleType = BattleType.tower;
  protected readonly scene = 'GameWJPveScene';

  argsPanelData(): void {
    // May be undefined, which is why the lines below fall back to no prizes and an empty
    // description.
    const floor = towerDataModel.getTowerFirstRewardInfo();
    // The two lists run in parallel: the id at place 0 belongs to the type at place 0. So ids [7,
    // 8] with types [1, 2] become { id: 7, type: 1 } and { id: 8, type: 2 }.
    const prizes = floor?.reward_id.map((id, place) => ({ id, type: floor.reward_type[place] })) ?? [];
    // The demo19 action only asks; the change of panel happens here, once the answer is in. Going
    // there at once would show the milestones as they were before.
    this.hearOwnAnswer(S2CMsgDefine.S2C_TOWER_FIRST_INFO_RESPONSE, () =>
      this.go('battleTower/BattleTowerProgressRewardPanel'),
    );
    this.show({
      demo20: { Label2: firstClearText(towerDataModel.userRound, towerDataModel.getTowerFirstPlayerInfo()) },
      rule: { Label1: firePowerText(), Label3: floor?.describe ?? '' },
      reward: this.showPrizes(prizes),
      demo15: 2070005,
      demo16: 2070008,
      demo19: 1200069,
      demo18: 1200077,
    });
  }

  actions = {
    demo15: () => this.RankListClick(),
    demo16: () => this.clickUpdateWeapon(),
    // No floor goes with the request, because the server knows which one is next.
    demo18: () => this.askServer(gameSSPlayerHandler.C2S_TOWER_REQUEST),
    // Others may have opened a milestone meanwhile.
    demo19: () => this.askServer(towerHandler.C2S_TOWER_FIRST_INFO_REQUEST),
  };

  private RankListClick(): void {
    this.go('battleTower/BattleTowerRankPanel');
  }
}
