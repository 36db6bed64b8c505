/** A battle for tests of the field's actors: the own player stands where the test wants him, and can be watched. */
import type { playerFBPrefab } from '../game/battle/field/player/playerFBPrefab';
import { trainingBonuses } from '../game/trainingBase/trainingBonuses';
import type { Node } from '../platform/platform';
import { nodeAt } from './driver/backstage';
import {
  at,
  type Battle,
  type ModeName,
  type Options,
  onBattle,
  player,
  type ToldSnapshot,
} from './onBattle';

export interface Field extends Battle {
  /** The own player's actor. */
  own: playerFBPrefab;
  /** A node below the map. */
  node(path: string): Node | null;
  /** Whole pixels and degrees. */
  stance(): [x: number, y: number, angle: number];
  /** What has been said since the last look. */
  said(): string[];
  /** The sounds of this kind that have begun since the last look for it, each with its states: "Step:Grass". */
  sounds(kind: RegExp): string[];
  /** Lets time pass as a server would that passes on what the monsters do, and nothing else. */
  relay(seconds: number): Promise<void>;
}

interface Setting extends ToldSnapshot, Options {
  mode?: ModeName;
  /** Pixels a second. */
  speed?: number;
}

export async function onSpot(
  [x, y, angle = 0]: number[],
  { mode = 'raid', speed = 50, Players = [], ...setting }: Setting = {},
): Promise<Field> {
  const own = player(1, { ...at(x, y), Angle: angle * 1000, Speed: speed - trainingBonuses().speed });
  const battle = await onBattle(mode, { ...setting, Players: [own, ...Players] }, setting);
  const node = (path: string) => nodeAt(battle, `Canvas/map/${path}`);
  const actor = node('player/playerFBPrefab')?.component<playerFBPrefab>('playerFBPrefab');
  if (!actor) throw new Error('The player is not on the field');

  // Speech that is cut at once is still something that the field has wanted to say.
  const spoken: string[] = [];
  const { host } = battle.machine;
  const { call } = host;
  host.call = (owner, method, ...given) => {
    if (method === 'StartSpeaking' && given[1]) spoken.push(String(given[1]));
    return call(owner, method, ...given);
  };
  const looked = new Map<string, number>();
  let relayed = 0;

  return {
    ...battle,
    own: actor,
    node,
    stance: () => [Math.round(actor.node.x), Math.round(actor.node.y), Math.round(actor.node.angle)],
    said: () => spoken.splice(0),
    sounds(kind) {
      const all = battle.heard.filter(({ sound }) => sound && kind.test(sound));
      const fresh = all.slice(looked.get(kind.source));
      looked.set(kind.source, all.length);
      return fresh.map(({ sound, states = [] }) => [sound, ...states].join(':'));
    },
    async relay(seconds) {
      for (let passed = 0; passed < seconds; passed += 0.1) {
        await battle.wait(5 / 60);
        const fresh = battle.batches().slice(relayed);
        relayed += fresh.length;
        await battle.tell({
          MMoves: fresh.at(-1)?.MMoves,
          MpAtts: fresh.flatMap(({ MpAtts = [] }) => MpAtts),
        });
      }
    },
  };
}
