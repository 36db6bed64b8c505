import assert from 'node:assert/strict';
import { before, test } from 'node:test';
import { Label, type Node, platform, Sprite } from '../../../platform/platform';
import { onPanel } from '../../../play/onPanel';
import type { ItemIcon, ShownItem } from './ItemIcon';
import type { JunxianIcon } from './JunxianIcon';

before(() => onPanel(''));

async function create(icon: string): Promise<Node> {
  const prefab = await platform.assets.prefab(`prefabs/ui/common/${icon}`);
  const node = prefab?.create() as Node;
  platform.scenes.root?.add(node);
  return node;
}

function pictureOf(node: Node | null): string | undefined {
  return node?.component(Sprite)?.frame?.name.split('#')[1];
}

test('an icon shows and says what it stands for', async () => {
  const cases: [item: ShownItem, picture: string | undefined, number: string, spoken: string][] = [
    [{ type: 1, id: 3, count: 250 }, 'numb3', '250', 'Gold:250'],
    [{ type: 1, id: 99, count: 5 }, 'numb99', '5', ':5'],
    [{ type: 1, id: 1, count: 0 }, 'numb1', '', 'Diamonds:0'],
    [{ type: 1, id: 1, count: 3, haveCount: 10 }, 'numb1', '3/10', 'Diamonds:3, you have 10'],
    [{ type: 1, id: 1, haveCount: 0 }, 'numb1', '0/0', 'Diamonds:, you have 0'],
    [{ type: 2, id: 200001, count: 2 }, 'item_qiangkouyuan', '2', 'Muzzle kit for long range:2'],
    // Pieces have no picture of their own, and what no table knows changes nothing.
    [{ type: 6, id: 500001, count: 1 }, 'open-chest', '1', 'Camouflage piece:1'],
    [{ type: 2, id: 1, count: 1 }, 'open-chest', '', ':'],
  ];
  for (const [item, picture, number, spoken] of cases) {
    const node = await create('ItemIcon');
    const icon = node.component<ItemIcon>('ItemIcon') as ItemIcon;
    icon.initData(item);
    const says = icon.getShowLabelAndNumAndHaveCount();
    const shown = pictureOf(node.find('ItemIcon'));
    assert.deepEqual([shown, node.find('number')?.component(Label)?.text], [picture, number], says);
    assert.equal(says, spoken);
  }
});

test('a level has the picture of its title', async () => {
  const node = await create('JunxianIcon');
  node.component<JunxianIcon>('JunxianIcon')?.initData({ millRank: 57 });
  assert.equal(pictureOf(node), 'rank57');
});
