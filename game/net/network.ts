/** The one connection to the game server: frames out, frames in, and what a lost connection means. */
import { platform, type Socket, type Timer } from '../../platform/platform';
import { isRecent } from '../Manager/core/common/recent';
import { globalData } from '../Manager/core/globalData';
import { gameLog } from '../Manager/core/log';
import { GlobalTTSManager } from '../Manager/core/root';
import { SceneManager } from '../Manager/core/SceneManager';
import { LoginServer } from './LoginServer';

type Callback = (body: Uint8Array) => void;

const _callbacks = new Map<number, Callback>();

export const network = {
  _sock: null as Socket | null,
  _updateInterval: null as Timer | null,

  /**
   * Opens the connection that counts from now on. `lost` hears of a loss that isn't mended in silence; `refused`
   * hears that it closed on a player who has no role yet.
   */
  connect(address: string, opened: () => void, lost: () => void, refused: () => void): void {
    const isHeld = () => network._sock === socket;
    const socket: Socket = platform.connect(`ws://${address}`, {
      opened() {
        if (!isHeld()) return;
        platform.log(`connected to ${address}`);
        opened();
        network.setIntervalUpdate();
      },
      received(frame) {
        if (isHeld()) dispatch(frame);
      },
      closed() {
        if (isHeld()) closed(lost, refused);
      },
      failed() {
        if (isHeld()) gameLog('the connection reports an error');
      },
    });
    network._sock = socket;
  },

  /** Sends at once, or after the connection has opened; without any connection the player is told, unless he knows. */
  send(messageId: number, body: Uint8Array): void {
    const frame = frameOf(messageId, body);
    if (!network._sock) {
      platform.log(`no connection for message ${messageId}`);
      if (!LoginServer.dismissed) SceneManager.getInstance().goRenetworkFengHao();
    } else if (network._sock.state === 'open') {
      network._sock.send(frame);
    } else {
      globalData.GlobalData_network_SendArr.push({ type: messageId, buffer: frame });
    }
  },

  /** The first callback of an id stays for the whole run, for every login registers them all again. */
  regist(messageId: number, callback: Callback): void {
    if (!_callbacks.has(messageId)) _callbacks.set(messageId, callback);
  },

  /** Sends the oldest frame that waits. */
  sendMessage(): void {
    if (network._sock?.state !== 'open') return;
    const next = globalData.GlobalData_network_SendArr.shift();
    if (next) network._sock.send(next.buffer);
    else network.clearsetIntervalUpdate();
  },

  /** Sends what waits, frame by frame, until nothing does. */
  setIntervalUpdate(): void {
    network.clearsetIntervalUpdate();
    network._updateInterval = platform.clock.every(0, network.sendMessage);
  },

  clearsetIntervalUpdate(): void {
    network._updateInterval?.cancel();
    network._updateInterval = null;
  },

  /** Forgets the connection: whatever it still reports is nobody's business. */
  drop(): void {
    const socket = network._sock;
    network._sock = null;
    socket?.close();
  },
};

/** Ids leave with their highest byte first and arrive with their lowest byte first. */
function frameOf(messageId: number, body: Uint8Array): Uint8Array {
  const frame = new Uint8Array(4 + body.length);
  new DataView(frame.buffer).setInt32(0, messageId);
  frame.set(body, 4);
  return frame;
}

function dispatch(frame: Uint8Array): void {
  if (frame.length < 4) return;
  const messageId = new DataView(frame.buffer, frame.byteOffset).getInt32(0, true);
  _callbacks.get(messageId)?.(frame.slice(4));
}

function closed(lost: () => void, refused: () => void): void {
  const { name } = globalData.GlobalData_S2C_USER_INFO_RESPONSE;
  gameLog(`connection closed, player: ${name}`);
  if (!name) {
    refused();
    return;
  }
  network._sock = null;
  globalData.GlobalData_reconnnum += 1;
  gameLog(`connections lost: ${globalData.GlobalData_reconnnum}`);
  // A server that hangs up whenever it has let somebody in would be called for ever; even a bad line lasts longer.
  LoginServer.lostAtOnce = isRecent(LoginServer.enteredAt, 1000) ? LoginServer.lostAtOnce + 1 : 0;
  if (globalData.GlobalData_reconnnum < 2 && LoginServer.lostAtOnce < 5) GlobalTTSManager.reconnect();
  else lost();
}
