/** What others say to the player. */
import { registEvent } from '../Manager/core/event';
import { takeHostCallbacks } from '../Manager/core/hostCallbacks';
import { RedPointManager } from '../Manager/core/RedPointManager';
import { agora_leaveChannel } from './agora';
import { messageDataModel } from './messageDataModel';
import { txGvoice } from './txGvoice';

export const messageHandler = {
  registAll(): void {
    RedPointManager.getInstance().useRule('NEW_MESSAGE', () => messageDataModel.checkMessageRedPoint());
    registEvent('connectionLost', messageHandler, agora_leaveChannel);
    takeHostCallbacks({
      OnUploadReccordFileComplete: (fileId) => txGvoice.gvoice_OnUploadReccordFileComplete(fileId),
      OnDownloadRecordFileComplete: (path) => txGvoice.OnDownloadRecordFileComplete(path),
      OnPlayRecordFilComplete: (text) => txGvoice.OnPlayRecordFilComplete(text),
      OnSpeechToTextFilComplete: (text) => txGvoice.OnSpeechToTextFilComplete(text),
    });
  },
};
