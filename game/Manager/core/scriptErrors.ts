/** Script errors end in the log, and the log ends with the operators. */
import { platform } from '../../../platform/platform';
import { globalData } from './globalData';
import { gameLog, uploadFTPLog } from './log';
import { GlobalTTSManager } from './root';

/** To be called before anything else of the game runs, so that errors of the start-up are caught too. */
export function watchScriptErrors(): void {
  platform.onScriptError((hook, message, stack) => {
    if (hook === 'event') pageError(message, stack);
    else runtimeError(message, stack);
    GlobalTTSManager?.note('Errorlog', `${message}\n${stack}`);
  });
}

function pageError(message: string, stack: string): void {
  gameLog(` error - 1:${message}`);
  gameLog(' error -----------------------');
  gameLog(` error - 2:${stack}`);
  platform.clock.after(2000, () => uploadFTPLog());
}

/** These can come with every frame, so an upload closes the gate for a while. */
function runtimeError(message: string, stack: string): void {
  gameLog(` __errorHandler - 1:${message}`);
  gameLog(` __errorHandler - 2:${stack}`);
  if (globalData.GlobalData_Log) {
    globalData.GlobalData_Log = false;
    uploadFTPLog();
  }
  platform.clock.after(10_000, () => {
    globalData.GlobalData_Log = true;
  });
}
