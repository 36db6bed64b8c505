/** One message of a channel: how its row looks and reads, and how it is played. */
import { Label, type Node } from '../../platform/platform';
import { type MemeRow, Memescfg } from '../config/Memescfg';
import { regionalcfg } from '../config/regionalcfg';
import type { Text, touch } from '../framework/touch';
import { AudioManager } from '../Manager/core/AudioManager';
import { messageAudioManager } from '../Manager/core/messageAudioManager';
import { GlobalTTSManager } from '../Manager/core/root';
import { userDataModel } from '../net/userDataModel';
import { decimal, inSeconds } from '../texts/joining';
import { getAudioByTag, getStringByTag } from '../texts/stringGet';
import { type ChatEntry, MessageKind } from './channels';
import { messageDataModel } from './messageDataModel';
import { txGvoice } from './voice/txGvoice';

/**
 * Decides the side of the row in showMessage, and ChannelPanel uses it to refuse a look at the
 * player's own profile. The own id is read anew at each call, so the answer follows a change of
 * account.
 */
export function isOwn(message: ChatEntry): boolean {
  return message.id === userDataModel.model.id;
}

export function pictureOf({ icon }: MemeRow): string {
  return `image/itemIcon/memesPlist#${icon}`;
}

/** Arranges the row and answers its texts. */
export function showMessage<Row>(panel: touch<Row>, row: Node, message: ChatEntry): Record<string, Text> {
  const meme = memeIn(message);
  // A country code without a row in regionalcfg reaches getStringByTag as undefined instead of
  // throwing here.
  const region = getStringByTag(regionalcfg[message.countryCode]?.describe);
  const time = messageDataModel.convertTimestamp(message.timeStamp, true);
  const { sentence, seen, spoken } = contentOf(message);
  // Rows are used again for other messages and for showMore, so side, visible parts and picture
  // are set each time, whatever the row showed before.
  turnTo(row, isOwn(message) ? 'right' : 'left');
  standFor('message', panel, row);
  panel.paint(row.find('libao'), meme ? pictureOf(meme) : '');
  return {
    show1: message.name,
    show2: `${region}  ${time}`,
    show3: seen,
    Label1: getStringByTag(sentence, { num1: message.name, num2: region, num3: time, num4: spoken }),
  };
}

/** The same row, when it stands for all that came before. */
export function showMore<Row>(panel: touch<Row>, row: Node): Record<string, Text> {
  turnTo(row, 'left');
  standFor('more', panel, row);
  panel.paint(row.find('libao'), '');
  // The same four keys as in showMessage, so that no label keeps the text of the message that
  // stood here before.
  return { show1: '', show2: 2060013, show3: '', Label1: 2060013 };
}

/** The game makes room for it, and comes back when it is over. */
export function playMessage(message: ChatEntry): void {
  const meme = memeIn(message);
  // A meme whose id has no row in Memescfg is not a voice message either, so it plays nothing.
  if (meme) playMeme(meme);
  else if (message.type === MessageKind.voice) playVoice(message);
}

function playMeme({ china: sound }: MemeRow): void {
  const audio = AudioManager.getInstance();
  GlobalTTSManager.TTSSpeak('');
  messageAudioManager.changeVolumeExceptUI(1);
  audio.registerGameObject(sound, `${sound}tail`);
  // The volume is changed before the sound is posted, and its recovery is left to this callback,
  // so the change outlasts the function.
  audio.postEventFun(getAudioByTag(sound), sound, () => messageAudioManager.recoverVolume());
}

function playVoice({ content }: ChatEntry): void {
  // This must come before the volume is changed: nothing in this function would bring it back.
  if (!txGvoice.isOffered) {
    GlobalTTSManager.TTSShowTipsSpeak(getStringByTag('chat_noVoice'));
    return;
  }
  GlobalTTSManager.TTSSpeak('');
  messageAudioManager.changeVolume(1);
  txGvoice.gvoice_Play(content);
}

function memeIn({ type, content }: ChatEntry): MemeRow | undefined {
  // The kind is checked first because the content of a voice message is the id of a recording,
  // which must not be looked up as a meme. Content that is no number becomes NaN and finds no row.
  return type === MessageKind.meme ? Memescfg[Number(content)] : undefined;
}

function contentOf(message: ChatEntry): { sentence: number; seen: string; spoken: string } {
  if (message.type === MessageKind.voice) {
    const seconds = message.duration / 1000;
    // A duration of 12780 gives 12.78 seconds: the row shows the whole 12, while the sentence gets
    // decimal(12.78, 1). Anything under a second is shown as 0.
    return {
      sentence: 2060012,
      seen: inSeconds(Math.floor(seconds)),
      spoken: inSeconds(decimal(seconds, 1)),
    };
  }
  // Every kind but voice ends here. Without a known meme the row shows no words, but the spoken
  // sentence still says that the content is unknown.
  const name = memeIn(message)?.describe;
  return {
    sentence: 2060014,
    seen: name ? getStringByTag(name) : '',
    spoken: getStringByTag(name ?? 'chat_unknown'),
  };
}

function standFor<Row>(what: 'message' | 'more', panel: touch<Row>, row: Node): void {
  // Both cases set all three parts, so a row can change from one to the other and back.
  for (const part of ['touxiang', 'show2']) panel.reveal(row.find(part), what === 'message');
  panel.reveal(row.find('more'), what === 'more');
}

/** A row is laid out with its avatar at the left; the player's own messages are its mirror image. */
function turnTo(row: Node, side: 'left' | 'right'): void {
  // Positions count from the middle of the row, so the sign of x tells the side. An avatar at -400
  // that is turned right moves to 400; a second call for the right finds it there and changes
  // nothing, which keeps repeated calls from flipping the row back.
  const isAtLeft = (row.find('touxiang')?.x ?? 0) < 0;
  if (isAtLeft === (side === 'left')) return;
  for (const name of ['touxiang', 'show1', 'show2', 'show3', 'libao']) {
    const part = row.find(name);
    const label = part?.component(Label);
    if (part) part.x = -part.x;
    if (label) label.align = label.align === 'left' ? 'right' : 'left';
  }
}
