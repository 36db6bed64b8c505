/** The 3D audio engine: objects with places, events with ends and markers. What is heard, the ends play. */
import type { Ends, SoundingVoice } from '../ends';
import type { AudioEngine, NativeHost, Place, Timer } from '../types';
import { createHeldClock } from './heldClock';
import { faceTo, type Listener, nearness, seenFrom } from './placing';
import type { Family, FoundSound, SoundList, Stop } from './soundList';

/** Something that sounds. It keeps its last place for what still sounds after it has gone. */
interface SoundObject {
  id: number;
  registered: boolean;
  /** Without a place it sounds at the listener. */
  at: Place | null;
  volume: number;
  settings: Map<string, string | number>;
  /** One voice for an event. */
  voices: Map<string, Voice>;
}

interface Voice {
  playingId: number;
  event: string;
  object: SoundObject;
  found: FoundSound;
  family: Family;
  /** By the device's clock. */
  began: number;
  /** Who wants to hear of its markers and its end. */
  callbacks: number[];
  timers: Timer[];
  /** Nothing while it is too far away to be heard. */
  sounding: SoundingVoice | null;
}

/** A refused sound ends after this time: at once would make a chain of sounds run without end. */
const refusedMs = 500;
/** Long enough to be no click. */
const shortestFadeMs = 15;
/** How fast a shot gives way to the next one. */
const retakenMs = 40;
/** The object on which the volumes are set that hold for all. */
const everyone = 0;
const barelyHeard = 0.002;

/** What lasts is heard as soon as the listener comes near; a step or a shot that was missed stays missed. */
function isLasting({ found: { sound } }: Voice): boolean {
  return sound.loop || sound.seconds > 2;
}

/** Ends and markers are reported through the host, in later tasks. */
export function createAudioEngine(
  ends: Pick<Ends, 'clock' | 'sound'>,
  host: Pick<NativeHost, 'reports'>,
  sounds: SoundList,
): AudioEngine {
  const time = createHeldClock(ends.clock);
  const objects = new Map<number, SoundObject>();
  const voices = new Map<number, Voice>();
  const ids = new Map<string, number>();
  const listener: Listener = { at: [0, 0, 0], front: [0, 1] };
  let ready = false;
  let lastId = 0;
  let changed = false;

  function objectOf(id: number): SoundObject {
    let object = objects.get(id);
    if (!object) {
      object = { id, registered: false, at: null, volume: 1, settings: new Map(), voices: new Map() };
      objects.set(id, object);
    }
    return object;
  }

  function soundOf(event: string, object: SoundObject): FoundSound | null {
    return sounds.find(event, (group) => object.settings.get(group));
  }

  function reportEnd(callbacks: readonly number[], afterMs: number): void {
    for (const id of callbacks) time.after(afterMs, () => host.reports.HostAK_EndOfEvent?.(id));
  }

  function start(event: string, object: SoundObject, found: FoundSound, callbacks: number[]): Voice {
    const family = sounds.familyOf(event);
    const playingId = ++lastId;
    const voice: Voice = {
      playingId,
      event,
      object,
      found,
      family,
      began: ends.clock.now(),
      callbacks,
      timers: [],
      sounding: null,
    };
    voices.set(playingId, voice);
    object.voices.set(event, voice);
    const { seconds, loop, markers } = found.sound;
    for (const { label, seconds: after } of markers) {
      const report = () => {
        for (const id of voice.callbacks) host.reports.HostAK_Marker?.(`${event}|${id}|${label}`);
      };
      voice.timers.push(time.after(after * 1000, report));
    }
    if (!loop) voice.timers.push(time.after(seconds * 1000, () => finish(voice)));
    hear(voice);
    return voice;
  }

  /** Lets the listener hear a voice as it stands to him now. */
  function hear(voice: Voice): void {
    const { object, family, event, found } = voice;
    const at: Place = object.at ? seenFrom(listener, object.at) : [0, 0, 0];
    const volume = Number(objects.get(everyone)?.settings.get(family.volume) ?? 100) / 100;
    const gain = nearness(at, family.reach) * volume * object.volume;
    if (voice.sounding) {
      voice.sounding.move({ at, gain });
      if (gain > 0 || !found.sound.loop) return;
      voice.sounding.stop(shortestFadeMs);
      voice.sounding = null;
    } else if (gain > barelyHeard && found.sound.layers.length > 0) {
      const since = found.sound.loop ? 0 : (ends.clock.now() - voice.began) / 1000;
      voice.sounding = ends.sound.start({ event, object: object.id, ...found, at, gain, since });
    }
  }

  function forget(voice: Voice): void {
    for (const timer of voice.timers) timer.cancel();
    voices.delete(voice.playingId);
    const { object } = voice;
    object.voices.delete(voice.event);
    const inUse = object.registered || object.voices.size > 0 || object.settings.size > 0;
    if (!inUse && objects.get(object.id) === object) objects.delete(object.id);
  }

  /** Its time is over; what still rings may ring on. */
  function finish(voice: Voice): void {
    forget(voice);
    for (const id of voice.callbacks) host.reports.HostAK_EndOfEvent?.(id);
  }

  function cut(voice: Voice, fadeMs: number): void {
    forget(voice);
    voice.sounding?.stop(Math.max(shortestFadeMs, fadeMs));
    reportEnd(voice.callbacks, fadeMs);
  }

  /** The stop events reach all objects from one of them, and else their own. */
  function silence({ silences, everywhereFrom }: Stop, id: number): void {
    const reached = id === everywhereFrom ? voices : objects.get(id)?.voices;
    for (const voice of [...(reached?.values() ?? [])]) if (silences.test(voice.event)) cut(voice, 0);
  }

  /** A loop that listens to what has changed goes on with its new sound. */
  function set(id: number, name: string, value: string | number): void {
    const object = objectOf(id);
    object.settings.set(name, value);
    changed = true;
    for (const voice of object.voices.values()) {
      const found = soundOf(voice.event, object);
      if (!voice.found.sound.loop || !found || found.key === voice.found.key) continue;
      voice.found = found;
      voice.sounding?.stop(100);
      voice.sounding = null;
      hear(voice);
    }
  }

  return {
    get ready() {
      return ready;
    },
    init() {
      ready = true;
      return true;
    },
    update() {
      if (!changed) return;
      changed = false;
      for (const voice of voices.values()) if (voice.sounding || isLasting(voice)) hear(voice);
    },
    pauseAll() {
      time.hold();
      ends.sound.suspend();
    },
    resumeAll() {
      time.letGo();
      ends.sound.resume();
    },
    // The sounds need no files: whatever a login loads, once or again, is there.
    setBasePath() {},
    addBasePath() {},
    loadFilePackage: () => 1,
    loadBank: () => 1,
    register(id) {
      objectOf(id).registered = true;
    },
    unregister(id) {
      const object = objects.get(id);
      if (!object) return;
      objects.delete(id);
      for (const voice of [...object.voices.values()]) if (voice.found.sound.loop) cut(voice, 0);
    },
    place(id, at) {
      const object = objects.get(id);
      if (!object?.registered) return;
      object.at = at;
      changed = true;
    },
    placeListener(at, front) {
      listener.at = at;
      faceTo(listener, front);
      changed = true;
    },
    post(event, id, callbackId) {
      const callbacks = callbackId === undefined ? [] : [callbackId];
      const stop = sounds.stopOf(event);
      if (stop) {
        silence(stop, id);
        reportEnd(callbacks, 0);
        return ++lastId;
      }
      const object = objectOf(id);
      const found = soundOf(event, object);
      if (!found) {
        reportEnd(callbacks, refusedMs);
        return 0;
      }
      const running = object.voices.get(event);
      if (running?.found.sound.loop && running.found.key === found.key) {
        voices.delete(running.playingId);
        running.playingId = ++lastId;
        running.callbacks.push(...callbacks);
        voices.set(running.playingId, running);
        return running.playingId;
      }
      if (running) cut(running, retakenMs);
      return start(event, object, found, callbacks).playingId;
    },
    idOf(event) {
      let id = ids.get(event);
      if (!id) {
        id = ids.size + 1;
        ids.set(event, id);
      }
      return id;
    },
    stop(playingId, fadeMs) {
      const voice = voices.get(playingId);
      if (voice) cut(voice, fadeMs);
    },
    stopObject(id) {
      for (const voice of [...(objects.get(id)?.voices.values() ?? [])]) cut(voice, 0);
    },
    setSwitch(group, state, id) {
      if (!sounds.knows(group, state)) return 0;
      set(id, group, state);
      return 1;
    },
    setParameter(name, value, id) {
      if (!sounds.knows(name)) return 0;
      set(id, name, value);
      return 1;
    },
    setVolume(id, _listener, volume) {
      objectOf(id).volume = volume;
      changed = true;
    },
  };
}
