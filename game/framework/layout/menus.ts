/** The menus around a panel that lead back and turn its pages. */
import type { NodeData } from '../../../platform/platform';
import { drawn, pageButtons, topBar } from './grid';
import { frameOf, itemNode } from './item';

/** The top bar and the return item share one block, so that each keeps its place when the other is hidden. */
export const block = [
  'main main return',
  'user user changeTouch',
  'gold diamond energy',
  'achievement message friend',
  'shopAndActivity battleMenu help',
];

/** In battles nothing is shared: a panel there stands with these outside its list. */
export function ownMenus(): NodeData[] {
  return [returnMenu(), changePage()];
}

export function returnMenu(): NodeData {
  const item = itemNode(
    { name: 'return', icon: 'anticlockwise-rotation', tag: 1100002 },
    drawn(block, topBar).return,
  );
  return { name: 'MainReturnMenu', components: { MainReturnMenu: {} }, children: [item] };
}

export function changePage(): NodeData {
  const boxes = drawn(['prePage', 'nextPage'], pageButtons);
  const button = (name: string, angle: number): NodeData => ({
    name,
    ...boxes[name],
    button: true,
    sprite: { surface: 'item' },
    children: [{ name: 'icon', width: 56, height: 56, angle, sprite: { frame: frameOf('plain-arrow') } }],
  });
  return {
    name: 'MainChangePage',
    components: { MainChangePage: {} },
    children: [button('prePage', 180), button('nextPage', 0)],
  };
}
