/** A live voice channel in a browser: the game server introduces its members, who then talk to each other directly. */
import type { ChannelTicket, LiveChannel } from '../../ends/voice';
import { openMicrophone } from './microphone';
import { Peer, type Signal } from './peer';

/** What the server's door says: who was there before, what one of them has to tell, and who has gone. */
type News = { members: number[] } | { from: number; signal: Signal } | { left: number };

export function joinChannel(services: string, ticket: ChannelTicket): LiveChannel {
  const door = new WebSocket(`${services.replace(/^http/, 'ws')}/voice`);
  const peers = new Map<number, Peer>();
  let microphone: MediaStreamTrack | null = null;
  let closeMicrophone: (() => void) | null = null;
  let ways = { talks: false, listens: true };
  let isIn = false;

  function peerOf(id: number): Peer {
    const peer = peers.get(id) ?? new Peer((signal) => door.send(JSON.stringify({ to: id, signal })));
    peers.set(id, peer);
    use(ways);
    return peer;
  }

  function use(wished: typeof ways): void {
    ways = wished;
    if (!ways.talks) {
      closeMicrophone?.();
      closeMicrophone = microphone = null;
    } else if (peers.size > 0) {
      // Nobody is asked for his microphone before somebody is there to hear him.
      closeMicrophone ??= openMicrophone((stream) => {
        [microphone] = stream.getAudioTracks();
        use(ways);
      });
    }
    for (const peer of peers.values()) peer.use(microphone, ways.listens);
  }

  function part(id: number): void {
    peers.get(id)?.close();
    peers.delete(id);
  }

  function leave(): void {
    isIn = false;
    for (const id of peers.keys()) part(id);
    use({ talks: false, listens: false });
    door.close();
  }

  door.onopen = () => door.send(JSON.stringify(ticket));
  // The server has gone, or has shut him out because he has left his team: the microphone must not stay open.
  door.onclose = leave;
  door.onmessage = ({ data }) => {
    const news: News = JSON.parse(data);
    if ('members' in news) {
      isIn = true;
      for (const id of news.members) peerOf(id).call();
    } else if ('left' in news) part(news.left);
    else peerOf(news.from).take(news.signal);
  };

  return {
    get isIn() {
      return isIn;
    },
    use,
    leave,
  };
}
