/** The main menu: all battles, and what else is worth a visit. Its way back leads out of the game. */
import { mapDataModel } from '../battleLoneHero/mapDataModel';
import { type GameParam, gameParam } from '../config/GameParamscfg';
import { placeOfStage } from '../config/GdStagecfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { taskHandler } from '../dailyTask/taskHandler';
import { touch } from '../framework/touch';
import { renameLogFile } from '../Manager/core/log';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';

/** The battles that open later, each with the global parameter that names the last stage before it. */
const gates: Record<string, GameParam> = {
  main2: 'stageBeforeRaid',
  main3: 'stageBeforeSurvival',
  main4: 'stageBeforeHegemony',
  main5: 'stageBeforeBoss',
};

export class GameMainPanel extends touch {
  argsPanelData(): void {
    this.openReturnMenu = false;
    this.hearOwnAnswer(S2CMsgDefine.S2C_INVITATION_TASK_LIST_RESPONSE, () => this.go('share/shareMainPanel'));
    for (const battle of Object.keys(gates)) {
      const isOpen = stageBefore(battle) === null;
      this.reveal(`${battle}/icon`, isOpen);
      this.reveal(`${battle}/imagesLock`, !isOpen);
    }
    this.show({
      main1: 1100013,
      main2: 1100014,
      main3: 1100015,
      main4: 1100016,
      main5: 1100017,
      main6: 2190005,
      main7: 1200065,
    });
    renameLogFile();
  }

  actions = {
    main1: () => this.go('battleLoneHero/LoneHeroMainPanel'),
    main2: () => this.enter('main2', 'battleTeamRaid/TeamRaidMainPanel'),
    main3: () => this.enter('main3', 'battleSingleSurvive/SingleSurviveMainPanel'),
    main4: () => this.enter('main4', 'battleHegemony/HegemonyMainPanel'),
    main5: () => this.enter('main5', 'battleWorldBoss/WorldBossMainPanel'),
    main6: () => this.invite(),
    main7: () => this.go('battleTower/BattleTowerMainPanel'),
  };

  back = 'exitgame/exitPanel';

  override onSlideEsc(): void {}

  private enter(battle: string, lobby: string): void {
    const stage = stageBefore(battle);
    if (stage === null) this.go(lobby);
    else {
      const name = getStringByTag(mapDataModel.getLevelInfoById(stage)?.name);
      this.tell(2150028, { num1: name, num2: placeOfStage(stage).chapter });
    }
  }

  /** The invitations open with the server's answer. */
  private invite(): void {
    if (taskDataModel.chooseInviteActivity() === -1) this.tell(2140006);
    else this.askServer(() => taskHandler.C2S_INVITATION_TASK_LIST_REQUEST());
  }
}

/** The stage that the player has to clear first; null when the battle is open to him. */
function stageBefore(battle: string): number | null {
  const stage = gameParam(gates[battle]);
  return mapDataModel.CheckLevelUnlockById(stage + 1) ? null : stage;
}
