/** Changes the scene with everything that must end with the old one; also the two screens after a lost connection. */
import { platform } from '../../../platform/platform';
import type { Opening } from '../../framework/opening';
import type { ServerError } from '../../net/serverErrors';
import { ErrorCode } from '../../proto/MessageError_pb';
import { AudioManager } from './AudioManager';
import { sendEvent } from './event';
import { GlobalData_SCENE_ENUM, GlobalData_UIBGM_ENUM, globalData, type SceneName } from './globalData';
import { JumpManager } from './JumpManager';
import { UIManager } from './UIManager';

declare module './event' {
  interface EventData {
    /** The scene that is about to be loaded. */
    sceneChanging: SceneName;
  }
}

const loginPanels = ['account/LoginPanel', 'account/BlindLoginPanel'];

export class SceneManager {
  private static instance: SceneManager | undefined;
  /** Once he has been told of a ban, and until the game ends. */
  banShown = false;

  static getInstance(): SceneManager {
    SceneManager.instance ??= new SceneManager();
    return SceneManager.instance;
  }

  /** Loads a scene and opens a panel there, if one is named. A later call replaces one under way. */
  goLoadScene<Path extends string>(
    scene: SceneName,
    panelPath: Path | '' = '',
    ...[data]: Opening<Path>
  ): void {
    const audio = AudioManager.getInstance();
    const panels = UIManager.getInstance();
    sendEvent('sceneChanging', scene);
    audio.postEvent('KQ_Stop_ALL', audio.getUIEffect4());
    audio.stopAllEvent();
    panels.leaveScene();
    JumpManager.getInstance().clearAllMenu();
    audio.clearAllObj();
    globalData.GlobalData_TTSEventList = [];
    platform.scenes.load(scene, () => {
      if (scene === GlobalData_SCENE_ENUM.GameStartScene && !loginPanels.includes(panelPath)) {
        audio.playUIGameBGM(GlobalData_UIBGM_ENUM.playUIMainBGM);
      } else audio.stopUIGameBGM();
      if (panelPath) panels.closeOpenPanel('', panelPath, data);
    });
  }

  /** A ban is told once and for all; the reconnect screen comes once until a connection opens again. */
  goRenetworkFengHao(error?: ServerError): void {
    if (this.banShown) return;
    if (error?.errorCode === ErrorCode.ERROR_FORBIDDEN) {
      this.banShown = true;
      this.goLoadScene(GlobalData_SCENE_ENUM.GameLoginScene, 'exitgame/BanExitGame', error.params);
    } else if (!globalData.GlobalData_GameReConPanelType) {
      globalData.GlobalData_GameReConPanelType = true;
      this.goLoadScene(GlobalData_SCENE_ENUM.GameLoginScene, 'reconnect/GameReConPanel');
    }
  }
}
