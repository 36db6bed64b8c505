/** Tells the server that the player is still there, and keeps the server's clock. */
import { platform, type Timer } from '../../platform/platform';
import { debuglog } from '../Manager/core/log';
import { C2S_HEARTBEAT_REQUEST, S2C_HEARTBEAT_RESPONSE } from '../proto/MessageAccount_pb';
import { receive, request } from './messages';

let clock: Timer | null = null;

export const heartbeatHandler = {
  /** The server's time in whole seconds, by which everything ends or opens; 0 until the server has told it. */
  _stime: 0,
  /** How many seconds the player has been online today. */
  _onLineTime: 0,
  _beatindex: 0,
  _heatBeatInterval: null as Timer | null,
  _pingTime: 0,

  registAll(): void {
    receive(S2C_HEARTBEAT_RESPONSE, ({ stime, onlinetime }) => {
      debuglog(`ping: ${platform.clock.now() - heartbeatHandler._pingTime} ms`);
      heartbeatHandler._onLineTime = onlinetime;
      heartbeatHandler._stime = Math.round(stime / 1000);
      return heartbeatHandler._stime;
    });
    // A second login must not make the clock go twice as fast.
    clock?.cancel();
    clock = platform.clock.every(1000, () => {
      // Until the server has told its time, everybody goes by the device's.
      if (heartbeatHandler._stime) heartbeatHandler._stime += 1;
    });
  },

  C2S_HEARTBEAT_REQUEST(): void {
    heartbeatHandler._pingTime = platform.clock.now();
    request(C2S_HEARTBEAT_REQUEST, {
      serialnum: heartbeatHandler._beatindex,
      ctime: heartbeatHandler._pingTime,
    });
  },

  startBeat(): void {
    heartbeatHandler._heatBeatInterval = platform.clock.every(5000, () => {
      heartbeatHandler._beatindex += 1;
      heartbeatHandler.C2S_HEARTBEAT_REQUEST();
    });
  },

  stoptBeat(): void {
    heartbeatHandler._heatBeatInterval?.cancel();
    heartbeatHandler._heatBeatInterval = null;
    heartbeatHandler._beatindex = 0;
  },
};
