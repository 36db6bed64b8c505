/*
 * Builds the registered prefabs and scenes once, without a screen, and checks the trees against
 * what they rely on: English texts, atlas frames, other prefabs and the guide's coordinates; panel
 * paths written in the game's code are checked too. `within` flattens a tree for checks that look
 * at any depth. The built trees are shared between tests, so a test mustn't change a node. Each
 * test gathers its findings and compares them with an empty list, so that one run names them all.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { usePlatform } from '../../platform/current';
import type { NodeData, Platform } from '../../platform/platform';
import { globSync } from '../../tools/prepare/files';
import { wordings } from '../../tools/prepare/texts';
import { guidecfg } from '../config/guidecfg';
import { prefabs, scenes } from '../index.generated';
import { atlases } from '../pictures/atlases';

// Has to come before `made`, which runs the makers: whatever they ask of the platform while
// building is answered from here, and only these two fields are filled.
usePlatform({ lastInput: 'finger', profile: { system: 'android' } } as Platform);
const english = new Set(wordings('english').map(({ tag }) => tag));
const made = Object.entries({ ...prefabs, ...scenes }).map(([path, make]) => ({ path, data: make() }));

function* within(data: NodeData): Generator<NodeData> {
  yield data;
  for (const child of data.children ?? []) yield* within(child);
}

test('what the definitions name exists', () => {
  const missing: string[] = [];
  for (const { path, data } of made) {
    for (const { sprite, label, components } of within(data)) {
      if (label?.tag && !english.has(String(label.tag))) missing.push(`${path}: text ${label.tag}`);
      // 'image/icons#upgrade' gives atlas and frame. Without a '#' the frame is undefined and gets
      // reported; a sprite with no frame at all is skipped.
      const [atlas, frame] = sprite?.frame?.split('#') ?? [];
      if (atlas && !atlases[atlas]?.includes(frame)) missing.push(`${path}: ${sprite?.frame}`);
      for (const field of Object.values(components ?? {}).flatMap((fields) => Object.values(fields))) {
        const { prefab, atlas } = field as { prefab?: string; atlas?: string };
        if (prefab && !(prefab in prefabs)) missing.push(`${path}: ${prefab}`);
        if (atlas && !(atlas in atlases)) missing.push(`${path}: ${atlas}`);
      }
    }
  }
  assert.deepEqual(missing, []);
});

test('every panel that the code names exists', () => {
  const panels = new Set(Object.keys(prefabs).flatMap((path) => path.match(/(?<=^ui\/)\w+\/\w+$/) ?? []));
  // Whoever mistypes one half of a path has the other right.
  const halves = new Set([...panels].flatMap((path) => path.split('/')));
  const isMistyped = (path: string) => !panels.has(path) && path.split('/').some((half) => halves.has(half));
  const mistyped = globSync('game/**/*.ts').flatMap((file) =>
    // For the week card and the month card, a number follows.
    [...readFileSync(file, 'utf8').matchAll(/'(\w+\/\w+?)(_\d)?'/g)]
      .filter(([, path]) => isMistyped(path))
      .map(([, path]) => `${file}: ${path}`),
  );
  assert.deepEqual(mistyped, []);
});

test('items stand in the view, apart from each other, and can be heard', () => {
  const faults: string[] = [];
  for (const { path, data } of made) {
    const items = data.children?.find((child) => child.name === 'Layout')?.children ?? [];
    items.forEach((item, place) => {
      const { x = 0, y = 0, width = 0, height = 0 } = item;
      // Half of the 1450 x 700 that a menu scene shows. A full-width item beside the top bar
      // reaches 210 + 505 = 715.
      if (Math.abs(x) + width / 2 > 725 || Math.abs(y) + height / 2 > 350)
        faults.push(`${path}: ${item.name} leaves the view`);
      if (!item.children?.some((child) => child.name.includes('Label')))
        faults.push(`${path}: ${item.name} is silent`);
      for (const other of items.slice(place + 1)) {
        // Doubled distances between centres are compared with the summed sizes; one axis is
        // enough, and touching edges pass. Neighbours in a menu of four rows: 173 * 2 = 346
        // against 163 + 163 = 326.
        const apart =
          Math.abs(x - (other.x ?? 0)) * 2 >= width + (other.width ?? 0) ||
          Math.abs(y - (other.y ?? 0)) * 2 >= height + (other.height ?? 0);
        if (!apart) faults.push(`${path}: ${item.name} covers ${other.name}`);
      }
    });
  }
  assert.deepEqual(faults, []);
});

test('the guide points at the items that it names', () => {
  const astray: string[] = [];
  for (const { id, page, button, coordinate } of Object.values(guidecfg)) {
    const [x, y] = coordinate;
    const panel = made.find(({ path }) => path.endsWith(`/${page}`));
    if (x === undefined || y === undefined) continue;
    const item = [...within(panel?.data ?? { name: '' })].find(({ name }) => name === button);
    const { x: left = 0, y: low = 0, width = 0, height = 0 } = item ?? {};
    // An item that isn't found has no size, so any point but the middle is astray. Parents' places
    // aren't added, which suits a panel's items because `Layout` stands in the middle.
    const hit = Math.abs(x - left) * 2 <= width && Math.abs(y - low) * 2 <= height;
    if (!hit) astray.push(`${id}: ${page}, ${button}`);
  }
  assert.deepEqual(astray, []);
});
