/** The icons of arms, parts and relations, which are copied into panels. */
import type { LabelData, NodeData, NodeSource } from '../../../platform/platform';
import { frameOf } from '../../framework/layout/item';

/**
 * The weapon icon and the labels from `line` share this width, so a centred label is centred on
 * the icon. The strip behind the name adds 24 and is 204 wide.
 */
const width = 180;

/**
 * The icon classes find their nodes by these names, so `huolizhi`, `isWear` and the labels can
 * only be renamed together with `weaponIcon`, and `icon` together with `componentIcon`.
 */
export const prefabs: Record<string, NodeSource> = {
  'ui/common/weaponIcon': () => ({
    name: 'weaponIcon',
    width,
    height: 160,
    components: { weaponIcon: { WeaponPartList: { atlas: 'image/itemIcon/armsPlist' } } },
    children: [
      { name: 'weaponIcon', y: 6, width: 92, height: 92, sprite: {} },
      { name: 'weaponNameBg', y: -62, width: width + 24, height: 32, sprite: { surface: 'panel' } },
      line('Label1', -62, { size: 22 }),
      {
        name: 'huolizhi',
        x: -76,
        y: 68,
        width: 24,
        height: 24,
        sprite: { frame: frameOf('bullet-impacts') },
      },
      { ...line('Label2', 68, { align: 'left', tone: 'accent' }), x: -15, width: 90 },
      { ...line('Label3', 68, { align: 'right', tone: 'quiet', size: 18 }), x: 30, width: 120 },
      { name: 'isWear', x: 72, y: -22, width: 32, height: 32, sprite: { frame: frameOf('check-mark') } },
    ],
  }),

  'ui/common/componentIcon': () => ({
    name: 'componentIcon',
    width: 100,
    height: 100,
    components: { componentIcon: { WeaponPartList: { atlas: 'image/itemIcon/componentPlist' } } },
    children: [{ name: 'icon', width: 92, height: 92, sprite: {} }],
  }),

  'ui/common/skillIcon': () => ({
    name: 'skillIcon',
    width: 100,
    height: 100,
    sprite: {},
    components: { skillIcon: { skillPicList: { atlas: 'image/equip/skillPlist' } } },
  }),
};

/**
 * The caller's label settings are spread last and win: `{ size: 22 }` gives 22, still centred.
 * Place and width aren't among them, so `Label2` and `Label3` spread the result and set `x` and
 * `width` afterwards.
 */
function line(name: string, y: number, label: LabelData): NodeData {
  return { name, y, width, height: 28, label: { size: 20, align: 'center', ...label } };
}
