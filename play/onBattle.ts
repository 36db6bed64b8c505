/** A game that begins on the field. The test is the server: it tells snapshots and batches, and reads the player's. */
import { globalData } from '../game/Manager/core/globalData';
import type * as Pvep from '../game/proto/MessagePvep_pb';
import type * as Pvp from '../game/proto/MessagePvp_pb';
import type { HeadlessOptions } from '../platform/headless/ends';
import type { BuildProfile, Node } from '../platform/platform';
import { nodeAt } from './driver/backstage';
import type { FakeServer } from './driver/fakeServer';
import type { GamePlayer } from './driver/gamePlayer';
import { type ModeName, modes } from './modes';
import { onPanel } from './onPanel';
import type { ToldBatch, ToldSnapshot } from './told';

export * from './told';
export type { ModeName };

type Sent = Pvp.C2S_PVP_BATTLE_INFO_SEND_REQUEST & Pick<Pvep.C2S_PVEP_BATTLE_INFO_SEND_REQUEST, 'Quits'>;
type SentList = Exclude<keyof Sent, 'Stime' | 'Frame' | 'Sum'>;

/** The battle clock at the start. */
export const startTime = 1_766_700_000_000;

export interface Battle extends GamePlayer<FakeServer> {
  snapshot(fields: ToldSnapshot): Promise<void>;
  /** One batch. Like a real server's, it moves the battle clock to the present. */
  tell(lists?: ToldBatch): Promise<void>;
  /** The records of one list that the player has sent since the last look at it, once his next batch has left. */
  sent<List extends SentList>(list: List): Promise<Sent[List]>;
  /** All his batches so far. */
  batches(): Partial<Sent>[];
}

export interface Options extends HeadlessOptions {
  /** What is special about the build. */
  build?: Partial<BuildProfile>;
  before?(server: FakeServer): void | Promise<void>;
}

/** Without a snapshot the player waits for one. He is user 7, "Ann". */
export async function onBattle(mode: ModeName, first?: ToldSnapshot, options: Options = {}): Promise<Battle> {
  const [scene, Mapid, messages] = modes[mode];
  const before = async (server: FakeServer) => {
    globalData.GlobalDataTeamid1 = 0;
    server.says(messages.start, { Stime: startTime, Mapid, Masterid: 7, Playersize: 6 });
    await options.before?.(server);
  };
  const player = await onPanel('', { ...options, scene, before });
  const { server, wait, ends } = player;
  const began = ends.clock.now();
  const now = () => startTime + ends.clock.now() - began;
  const all: Partial<Sent>[] = [];
  const looked: Partial<Record<SentList, number>> = {};

  const battle: Battle = {
    ...player,
    async snapshot(fields) {
      server.says(messages.snapshot, { Time: now(), ...fields });
      await wait(0);
    },
    async tell(lists = {}) {
      server.says(messages.batch, { Stime: now(), ...lists });
      await wait(0);
    },
    batches() {
      all.push(...server.asked(messages.send));
      return all;
    },
    async sent(list) {
      await wait(0.1);
      const fresh = battle.batches().slice(looked[list]);
      looked[list] = all.length;
      return fresh.flatMap((batch): object[] => batch[list] ?? []) as Sent[typeof list];
    },
  };
  if (first) await battle.snapshot(first);
  return battle;
}

/** The named fields of each record, for short comparisons. */
export function fields<Record>(records: readonly Record[], ...names: (keyof Record)[]): unknown[][] {
  return records.map((record) => names.map((name) => record[name]));
}

/** The nodes in some layers of the map: for what no ear can tell, such as two monsters in one place. */
export function nodesIn(battle: Pick<Battle, 'machine'>, ...layers: string[]): Node[] {
  return layers.flatMap((layer) => nodeAt(battle, `Canvas/map/${layer}`)?.children ?? []);
}

export function actors(battle: Pick<Battle, 'machine'>): string[] {
  return nodesIn(battle, 'player', 'monster', 'resource').map(({ name }) => name);
}
