/** The menus around a panel that lead back and turn its pages. */
import type { NodeData } from '../../../platform/platform';
import { type Box, drawn, pageButtons, topBar } from './grid';
import { itemNode } from './item';
import { picture } from './parts';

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
  return {
    name: 'MainChangePage',
    components: { MainChangePage: {} },
    children: [
      arrowButton('prePage', boxes.prePage, 56, 180),
      arrowButton('nextPage', boxes.nextPage, 56, 0),
    ],
  };
}

/** Turns a page. Its arrow is `side` large, and points down until it is turned. */
export function arrowButton(name: string, box: Box, side: number, angle: number): NodeData {
  const arrow: NodeData = { name: 'icon', angle, ...picture(side, 'plain-arrow') };
  return { name, ...box, button: true, sprite: { surface: 'item' }, children: [arrow] };
}
