/** Voice messages in a browser: its own recorder and player, and the game server's store of clips. */
import type { Recording, VoiceEnd } from '../../ends/voice';
import { type Bytes, fetchBytes } from '../bytes';
import { openMicrophone } from './microphone';

/** Enough for speech; half a minute is then about 120 kB. */
const audioBitsPerSecond = 32_000;
const patienceMs = 7000;

/** By a clip's first letter, for each browser records its own kind. Safari plays none whose type it isn't told. */
const types: Record<string, string> = { '\x1a': 'audio/webm', O: 'audio/ogg', R: 'audio/wav' };

export function createClips(services: string): Omit<VoiceEnd, 'join'> {
  const ask = (path: string, request?: RequestInit) =>
    fetchBytes(services + path, { ...request, signal: AbortSignal.timeout(patienceMs) });

  return {
    record,
    play,
    async upload(clip) {
      const id = await ask('/clip', { method: 'POST', body: clip as Bytes });
      return id ? new TextDecoder().decode(id) : '';
    },
    download: (id) => ask(`/clip/${id}`),
  };
}

function record(): Recording {
  let clip: Promise<Uint8Array> | null = null;
  let recorder: MediaRecorder | undefined;
  const closeMicrophone = openMicrophone((stream) => {
    const begun = new MediaRecorder(stream, { audioBitsPerSecond });
    begun.start();
    recorder = begun;
    // All of it comes in one piece when the recorder stops.
    clip = new Promise<Blob>((done) => begun.addEventListener('dataavailable', ({ data }) => done(data)))
      .then((data) => data.arrayBuffer())
      .then((bytes) => new Uint8Array(bytes));
  });
  return {
    stop() {
      recorder?.stop();
      closeMicrophone();
      return clip;
    },
  };
}

function play(clip: Uint8Array, ended: () => void): () => void {
  const type = types[String.fromCharCode(clip[0])] ?? 'audio/mp4';
  const address = URL.createObjectURL(new Blob([clip as Bytes], { type }));
  const player = new Audio(address);
  let isOver = false;

  function stop(): void {
    isOver = true;
    player.pause();
    URL.revokeObjectURL(address);
  }

  function end(): void {
    if (isOver) return;
    stop();
    ended();
  }

  player.addEventListener('ended', end);
  player.addEventListener('error', end);
  player.play().catch(end);
  return stop;
}
