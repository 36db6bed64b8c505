/** The dialog of the update, which stands before there is any menu. */
import type { NodeData, NodeSource } from '../../platform/platform';

/**
 * Each entry is a function, so the node data is built anew at each call. `DialogMgr` reaches the
 * dialog through the component named here.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/hot/DialogLayer': () => ({
    name: 'DialogLayer',
    width: 1920,
    height: 1080,
    components: { DialogLayer: {} },
    children: [
      { name: 'addNode', width: 1920, height: 1080, sprite: { surface: 'shade' } },
      { name: 'dialog', width: 900, height: 460, sprite: { surface: 'panel' } },
      { name: 'tipsLabel', y: 70, width: 820, height: 240, label: { size: 38, align: 'center' } },
      button('okBtn', 0),
      { ...button('cancelBtn', -220), active: false },
      { ...button('closeBtn', 220), active: false },
    ],
  }),
};

/**
 * The side buttons' centres lie 440 apart at a width of 400, which leaves a gap of 40. `okBtn` in
 * the middle would overlap both, which start inactive.
 */
function button(name: string, x: number): NodeData {
  const size = { width: 400, height: 110 };
  return {
    name,
    x,
    y: -140,
    ...size,
    sprite: { surface: 'item' },
    children: [{ name: 'Label', ...size, label: { size: 34, align: 'center' } }],
  };
}
