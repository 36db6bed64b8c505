/** A small game for the layer's own tests: scenes and prefabs as data, on a clock that stands still. */
import { assemble, type Machine } from '../assemble';
import type { Content, NodeData } from '../assets/content';
import type { Component } from '../nodes/component';
import type { BuildProfile, ComponentType, Node } from '../types';
import { createEnds, type HeadlessEnds, type HeadlessOptions } from './ends';

export const android: BuildProfile = {
  system: 'android',
  page: false,
  serverSelect: 0,
  hotUpdataSele: 2,
  LoginSelect: 1,
  gamechannel: 2,
};

interface Given extends HeadlessOptions {
  scenes?: Record<string, NodeData>;
  prefabs?: Record<string, NodeData>;
  atlases?: Content['atlases'];
  tiledMaps?: Content['tiledMaps'];
  components?: Record<string, ComponentType<Component>>;
}

export interface TestGame extends Machine {
  ends: HeadlessEnds;
  /** The root of the scene that is on. */
  readonly root: Node;
  /** Lets time pass in frames of a sixtieth of a second. */
  pass(seconds: number): Promise<void>;
  enter(scene: string): Promise<void>;
}

/** Begins in the scene "main", which is empty unless the test gives one. */
export async function startTestGame({
  scenes = {},
  prefabs = {},
  atlases = {},
  tiledMaps,
  components = {},
  ...given
}: Given = {}): Promise<TestGame> {
  const ends = createEnds(given);
  const machine = assemble(android, ends, {
    scenes: sources({ main: { name: 'main' }, ...scenes }),
    prefabs: sources(prefabs),
    atlases,
    tiledMaps,
    components,
    sounds: '',
    textOf: (tag) => `text ${tag}`,
  });
  const game: TestGame = {
    ...machine,
    ends,
    get root() {
      const { root } = machine.platform.scenes;
      if (!root) throw new Error('No scene is on');
      return root;
    },
    async pass(seconds) {
      const frames = Math.round(seconds * 60);
      for (let frame = 0; frame < frames; frame += 1) {
        await ends.clock.move(1000 / 60);
        machine.frame();
      }
      await ends.clock.move(0);
    },
    async enter(scene) {
      machine.platform.scenes.load(scene);
      await ends.clock.move(0);
    },
  };
  await game.enter('main');
  return game;
}

function sources(data: Record<string, NodeData>): Content['scenes'] {
  return Object.fromEntries(Object.entries(data).map(([name, node]) => [name, () => node]));
}
