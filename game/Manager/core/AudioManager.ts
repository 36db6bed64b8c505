/** Every sound of the game but the slogan clip goes through here; without an engine nothing happens. */
import { type AudioEngine, platform } from '../../../platform/platform';
import { getAudioByTag } from '../../texts/stringGet';
import type { PendingSound } from './globalData';
import { HostCallbacks } from './hostCallbacks';
import { debuglog } from './log';

/** Called at each marker, and with the kind "EndOfEvent" once at the end. */
export type SoundReport = PendingSound['func'];

const interfaceObject = 4;
const playerObject = 21000;
const musicObject = 5;

/** How long a callback waits when there is nothing to play: at once would make chains of footsteps recurse. */
const silentMs = 500;

export class AudioManager {
  private static instance: AudioManager | undefined;
  /** The last playing id by event name and object, and the last object by event name. */
  private readonly playing = new Map<string, number>();
  private readonly lastObjects = new Map<string, number>();
  private callbacks = 0;
  private music = '';

  static getInstance(): AudioManager {
    AudioManager.instance ??= new AudioManager();
    return AudioManager.instance;
  }

  /** Browser pages, and systems that the game wasn't made for, have no engine. */
  init(basePath: string): boolean {
    const { system, page } = platform.profile;
    return !page && ['android', 'ios', 'windows'].includes(system) && platform.audio.init(basePath);
  }

  update(): void {
    this.engine?.update();
  }

  loadBank(bankName: string, done?: (result: number) => void): number {
    if (!this.engine) return 0;
    const result = this.engine.loadBank(bankName);
    done?.(result);
    return result;
  }

  loadFilePackage(fileName: string): number {
    return this.engine?.loadFilePackage(fileName) ?? 0;
  }

  SetBasePath(path: string): void {
    this.engine?.setBasePath(path);
  }

  addBasePath(path: string): void {
    this.engine?.addBasePath(path);
  }

  registerGameObject(objectId: number, name: string): void {
    if (objectId) this.engine?.register(objectId, name);
    else debuglog(`registerGameObject: ${name} has no id`);
  }

  unregisterGameObject(objectId: number): void {
    this.engine?.unregister(objectId);
  }

  setGameObjectPosition(objectId: number, x: number, y: number, z: number): void {
    this.engine?.place(objectId, [x, y, z]);
  }

  setListenerPosition(
    x: number,
    y: number,
    z: number,
    frontX = 0,
    frontY = 0,
    frontZ = 1,
    topX = 0,
    topY = 1,
    topZ = 0,
  ): void {
    this.engine?.placeListener([x, y, z], [frontX, frontY, frontZ], [topX, topY, topZ]);
  }

  /** The playing id; 0 when nothing plays. */
  postEvent(eventName: string | null | undefined, objectId: number): number {
    const name = this.cleaned(eventName);
    if (!name || !this.engine) return 0;
    platform.log(`postEvent ${name} ${objectId}`);
    return this.noted(name, objectId, this.engine.post(name, objectId));
  }

  /** Like `postEvent`; the callback hears the markers and, always, one end. */
  postEventFun(eventName: string | null | undefined, objectId: number, callback: SoundReport): number {
    const name = this.cleaned(eventName);
    if (!name || !this.engine) {
      const end = () => callback('', 0, 0, 0, 'EndOfEvent');
      if (platform.profile.page) end();
      else platform.clock.after(silentMs, end);
      return 0;
    }
    const funId = ++this.callbacks;
    HostCallbacks.RegisterPostEventList(name, objectId, funId, callback);
    return this.noted(name, objectId, this.engine.post(name, objectId, funId));
  }

  /** Stops the last post of this event on this object. */
  stopEvent(eventName: string, objectId: number, fadeMs = 0): void {
    const playingId = this.playing.get(`${eventName}#${objectId}`);
    if (!this.engine || playingId === undefined) return;
    debuglog(`stopEvent ${eventName}#${objectId}`);
    this.engine.stop(playingId, fadeMs);
  }

  stopAllEvent(): void {
    for (const playingId of this.playing.values()) this.engine?.stop(playingId, 0);
  }

  /** Starts again what `stopAllEvent` has stopped. */
  StartAllEvent(): void {
    for (const [name, objectId] of this.lastObjects) this.engine?.post(name, objectId);
  }

  stopGameObject(objectId: number): void {
    this.engine?.stopObject(objectId);
  }

  setSwitch(groupName: string, stateName: string, objectId: number): number {
    if (!this.engine) return 0;
    const result = this.engine.setSwitch(groupName, stateName, objectId);
    if (!result) debuglog(`setSwitch refused: ${groupName} ${stateName} ${objectId}`);
    return result;
  }

  SetRTPCValue(parameterName: string, value: number, objectId: number): number {
    if (!this.engine) return 0;
    debuglog(`SetRTPCValue ${parameterName} ${value} ${objectId}`);
    const result = this.engine.setParameter(parameterName, value, objectId);
    if (!result) debuglog(`SetRTPCValue refused: ${parameterName} ${value} ${objectId}`);
    return result;
  }

  setGameObjectVolume(objectId: number, listener: number, volume: number): void {
    this.engine?.setVolume(objectId, listener, volume);
  }

  getIDFromString(eventName: string): number {
    return this.engine?.idOf(eventName) ?? 0;
  }

  pauseAll(): void {
    this.engine?.pauseAll();
  }

  resumeAll(): void {
    this.engine?.resumeAll();
  }

  /** Forgets what has been posted; the engine isn't told. */
  clearAllObj(): void {
    this.playing.clear();
    this.lastObjects.clear();
  }

  getUIEffect4(): number {
    return interfaceObject;
  }

  /** Plays a sound of the interface by its tag. */
  playCue(tag: number): void {
    const name = getAudioByTag(tag);
    if (name) this.postEvent(name, interfaceObject);
  }

  /** The cue of a note or of a question, which sounds where the player is, also in a battle. */
  playPlayerCue(tag: number): void {
    const name = getAudioByTag(tag);
    if (name) this.postEvent(name, playerObject);
  }

  /** The focus has moved to an item of the top bar. */
  focusLeftSoundEffect(): void {
    this.playCue(200001);
  }

  /** The focus has moved to an item of the panel, or the page has changed. */
  focusRightSoundEffect(): void {
    this.playCue(200018);
  }

  doubleLeftClickSoundEffect(): void {
    this.playCue(200002);
  }

  doubleRightClickSoundEffect(): void {
    this.playCue(200019);
  }

  /** A step can't go further. */
  stopSoundEffect(): void {
    this.playCue(200003);
  }

  openNextUISoundEffect(): void {
    this.playCue(200004);
  }

  returnLastUISoundEffect(): void {
    this.playCue(200005);
  }

  playLevelUpSoundEffect(): void {
    this.playCue(500008);
  }

  /** Starts the music with this sound tag from its beginning, in place of what plays. */
  playUIGameBGM(tag: number | string): void {
    const name = getAudioByTag(tag) ?? '';
    if (this.music) this.stopEvent(this.music, musicObject);
    else this.registerGameObject(musicObject, 'uiMainBGM');
    if (name) this.postEvent(name, musicObject);
    this.music = name;
  }

  stopUIGameBGM(): void {
    if (this.music) this.stopEvent(this.music, musicObject);
    this.music = '';
  }

  private get engine(): AudioEngine | null {
    return platform.audio.ready ? platform.audio : null;
  }

  /** The sound table holds a name with a blank at its end, which the engine doesn't know. */
  private cleaned(eventName: string | null | undefined): string {
    if (!eventName || eventName === '0') platform.log('a sound without a name');
    return eventName?.replace(/\s/g, '') ?? '';
  }

  private noted(name: string, objectId: number, playingId: number): number {
    if (playingId) {
      this.playing.set(`${name}#${objectId}`, playingId);
      this.lastObjects.set(name, objectId);
    } else {
      debuglog(
        `-----postEvent--eventName=${name},gameObjectId=${objectId},postid=${playingId},播放失败(表或者wwise没有这个名字)`,
      );
    }
    return playingId;
  }
}
