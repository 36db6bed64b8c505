/** What victory and defeat share: each is heard before it is told, and leads back to the Lone Hero's first screen. */
import { BattleEnd } from '../lobby/battleEnd';
import { AudioManager } from '../Manager/core/AudioManager';
import { GlobalData_UIBGM_ENUM } from '../Manager/core/globalData';
import { getAudioByTag } from '../texts/stringGet';

export abstract class StageResult extends BattleEnd {
  protected playResult(tag: number): void {
    const audio = AudioManager.getInstance();
    audio.setListenerPosition(0, 0, 0);
    audio.registerGameObject(this.instanceId, 'GameOver');
    audio.setGameObjectPosition(this.instanceId, 0, 0, 0);
    audio.postEvent(getAudioByTag(tag), this.instanceId);
  }

  back(): void {
    AudioManager.getInstance().playUIGameBGM(GlobalData_UIBGM_ENUM.playUIMainBGM);
    this.go('battleLoneHero/LoneHeroMainPanel');
  }

  close(): void {
    AudioManager.getInstance().unregisterGameObject(this.instanceId);
  }
}
