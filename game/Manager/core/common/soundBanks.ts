/** Brings the sound banks into the audio engine, one after the other within one call. */
import { platform } from '../../../../platform/platform';
import { AudioManager } from '../AudioManager';
import { globalData } from '../globalData';
import { gameLog } from '../log';
import { isPhone } from '../phone';

const banks = [
  ...['Init', 'KQ_Amb', 'KQ_BGM', 'KQ_CG', 'KQ_Enemy'],
  ...['KQ_Gun', 'KQ_Player', 'KQ_Property', 'KQ_UI', 'KQ_Map2'],
];

/** Lists the banks that are still to load. */
export function initALLRES(): void {
  globalData.GlobalData_WWISE_BAKS.push(...banks);
}

/** Calls back once, with "pck", also when a bank doesn't load: its successors then stay unloaded. */
export function loadAllPCK(done: (kind: string) => void): void {
  loadPCKRes(done);
}

/** Loads the next listed bank and goes on; only phones have banks. */
export function loadPCKRes(done: (kind: string) => void): void {
  const { system } = platform.profile;
  const bank = isPhone() ? globalData.GlobalData_WWISE_BAKS.shift() : undefined;
  if (bank && loadBank(bank, `resources/pck/${system}/${bank}.pck`)) loadPCKRes(done);
  else done('pck');
}

/** The folder of a path that is given in its parts. */
export function loadPCKUrl(parts: readonly string[]): string {
  return parts
    .slice(0, -1)
    .map((part) => `${part}/`)
    .join('');
}

function loadBank(bank: string, location: string): boolean {
  const audio = AudioManager.getInstance();
  const folder = loadPCKUrl(location.split('/'));
  const { files } = platform;
  const updated = files.searchPaths
    .map((path) => path + folder)
    .find((newer) => files.exists(`${newer}${bank}.pck`));
  if (bank === 'Init') audio.init(folder);
  audio.SetBasePath(folder);
  if (updated) audio.addBasePath(updated);
  if (audio.loadFilePackage(`${bank}.pck`) && audio.loadBank(`${bank}.bnk`)) return true;
  gameLog(`sound bank ${bank} did not load, the banks after it are left out`);
  return false;
}
