/** Brings the game's own files up to date, and then leads on to the login. */
import { md5 } from 'js-md5';
import { platform, type UpdateEntry, type UpdateNews, type Updater } from '../../platform/platform';
import { firstLoginPanel } from '../account/loginPanels';
import { GlobalData_SCENE_ENUM } from '../Manager/core/globalData';
import { gameLog } from '../Manager/core/log';
import { SceneManager } from '../Manager/core/SceneManager';
import { compareVersions } from './versions';

/** What the screen tells of an update. */
export interface HotOptions {
  OnVersionInfo(versions: { local: string; server: string }): void;
  OnNoNeedToUpdate(): void;
  OnNeedToUpdate(): void;
  /** The share of the files that have come, from 0 to 1. */
  OnUpdateProgress(share: number): void;
  OnUpdateSucceed(): void;
  OnUpdateFailed(code: number): void;
}

const State = { None: 0, Check: 1, Update: 2 };
const downloadsAtOnce: Record<string, number> = { android: 2, ios: 4 };

export const HotUpdate = {
  _state: State.None,
  updater: null as Updater | null,
  options: null as HotOptions | null,

  /** `manifest` lists the files with which the app was built; a page has none and is always up to date. */
  init(manifest: string, options: HotOptions): void {
    if (platform.profile.page) {
      HotUpdate.goScene();
      return;
    }
    HotUpdate.options = options;
    HotUpdate.showSearchPath();
    const folder = `${platform.files.writableFolder}remote-asset`;
    const updater = platform.updater(manifest, folder, (local, server) => {
      HotUpdate.options?.OnVersionInfo({ local, server });
      return compareVersions(local, server);
    });
    updater.accepts = isUnharmed;
    updater.downloadsAtOnce = downloadsAtOnce[platform.profile.system] ?? updater.downloadsAtOnce;
    HotUpdate.updater = updater;
    HotUpdate.checkUpdate();
  },

  checkUpdate(): void {
    HotUpdate.begin(State.Check)?.check();
  },

  onNewVerhotUpdate(): void {
    HotUpdate.begin(State.Update)?.update();
  },

  /** On to the login. */
  goScene(): void {
    SceneManager.getInstance().goLoadScene(GlobalData_SCENE_ENUM.GameLoginScene, firstLoginPanel());
  },

  begin(state: number): Updater | null {
    const { updater } = HotUpdate;
    if (updater) updater.news = HotUpdate._hotUpdateCallBack;
    HotUpdate._state = state;
    return updater;
  },

  _hotUpdateCallBack(kind: UpdateNews, code: number, share: number): void {
    const { options, _state } = HotUpdate;
    if (kind === 'current') options?.OnNoNeedToUpdate();
    if (kind === 'newer') options?.OnNeedToUpdate();
    if (kind === 'progress' && _state === State.Update) options?.OnUpdateProgress(share);
    if (kind === 'finished') HotUpdate._onUpdateFinished();
    if (kind === 'error') HotUpdate._onUpdateFailed(code);
  },

  /** From the next start on, files are looked for among the new ones first. */
  _onUpdateFinished(): void {
    const { updater, options } = HotUpdate;
    if (!updater) return;
    updater.news = null;
    const { files, storage } = platform;
    files.searchPaths = [...new Set([...updater.searchPaths, ...files.searchPaths])];
    storage.set('HotUpdateSearchPaths', JSON.stringify(files.searchPaths));
    options?.OnUpdateSucceed();
  },

  /** One failure ends the attempt. */
  _onUpdateFailed(code: number): void {
    if (HotUpdate.updater) HotUpdate.updater.news = null;
    HotUpdate.options?.OnUpdateFailed(code);
  },

  showSearchPath(): void {
    for (const [place, path] of platform.files.searchPaths.entries())
      gameLog(`search path ${place}: ${path}`);
  },
};

/** Finds files that were damaged on the way; the updater itself finds those that somebody has changed. */
async function isUnharmed(file: string, entry: UpdateEntry): Promise<boolean> {
  gameLog(`updated ${entry.path}, compressed: ${entry.compressed}, md5: ${entry.md5}`);
  const data = await platform.files.read(file);
  return data !== null && md5(data) === entry.md5;
}
