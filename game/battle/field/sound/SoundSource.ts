/** Something on the field that sounds: an object of the audio engine, and the component that it belongs to. */
import { type Component, type Point, platform } from '../../../../platform/platform';
import { AudioManager } from '../../../Manager/core/AudioManager';
import { gameLog } from '../../../Manager/core/log';
import { getAudioByTag } from '../../../texts/stringGet';

/** Hears the label of each marker, and "EndOfEvent" once. */
export type Notices = (notice: string) => void;

interface Playing {
  /** Picks one of a sound's variants. */
  suffix?: string | number;
  /** Hears nothing once the owner has gone: the last battle's steps mustn't go on in the menu. */
  notices?: Notices;
}

const fuseSeconds = 0.2;

const audio = () => AudioManager.getInstance();

export class SoundSource {
  private readonly owner: Component;
  private readonly id: number;
  private readonly silentSeconds: number;
  /** The sounds of the grenades that are about to burst here. */
  private readonly grenades: number[] = [];

  /** A sound that can't be played ends after `silentSeconds`, so that what waits for it goes on. */
  constructor(owner: Component, id: number, name: string, silentSeconds = 0.5) {
    this.owner = owner;
    this.id = id;
    this.silentSeconds = silentSeconds;
    audio().registerGameObject(id, name);
  }

  placeAt({ x, y }: Point, height = 0): void {
    audio().setGameObjectPosition(this.id, x, height, y);
  }

  play(tag: number | undefined, { suffix = '', notices }: Playing = {}): void {
    const stem = tag ? getAudioByTag(tag) : undefined;
    if (tag && !stem) gameLog(`没有音频,请检查id:${tag}`);
    const event = stem && stem + suffix;
    if (!notices) {
      if (event) audio().postEvent(event, this.id);
    } else if (event && !platform.profile.page) {
      const heard = this.owner.whileAlive(notices);
      audio().postEventFun(event, this.id, (_event, _object, _eventId, _callbackId, notice) => heard(notice));
    } else this.owner.after(this.silentSeconds, () => notices('EndOfEvent'));
  }

  /** A grenade is heard at its target a moment after it has been thrown. */
  burst(tag: number): void {
    this.grenades.push(tag);
    this.owner.after(fuseSeconds, () => this.play(this.grenades.shift()));
  }

  /** A quick server tells of the target's death within that moment, and the dead have no timers. */
  burstNow(): void {
    for (const tag of this.grenades.splice(0)) this.play(tag);
  }

  stop(tag: number): void {
    const event = tag && getAudioByTag(tag);
    if (event) audio().stopEvent(event, this.id);
  }

  /** 1 leaves it as loud as its distance makes it. */
  setVolume(volume: number): void {
    audio().setGameObjectVolume(this.id, 0, volume);
  }

  setSwitch(group: string, state: string): void {
    audio().setSwitch(group, state, this.id);
  }

  setParameter(name: string, value: number): void {
    audio().SetRTPCValue(name, value, this.id);
  }

  silence(): void {
    audio().stopGameObject(this.id);
  }

  /** Its loops end; a cry of death rings on where it is. */
  release(): void {
    audio().unregisterGameObject(this.id);
  }
}
