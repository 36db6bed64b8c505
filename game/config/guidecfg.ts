/** The new player's guides. A step either says something on a panel or waits until an item is activated. */
import { byId, listed } from './rows';

export interface GuideRow {
  id: number;
  guideid: number;
  /** The panel on which the step shows. */
  page: string;
  /** The awaited item, or nothing. */
  button: string;
  /** Where the pointer stands, from the middle of the view. */
  coordinate: [x: number, y: number] | [];
  /** The tag of what is said, or nothing. */
  text: number | '';
  /** Undefined at the end of a guide. */
  nextStep?: number;
}

/** Step, panel, then the text's tag or the item and its place. A guide goes on with the next line. */
const guides = [
  `
1001 start
1003 GameMainPanel 3110002
1004 MainTopMenu achievement -615 -150
1005 achievementPanel 3100003
1006 MainTopMenu help -375 -270
1007 IllustrateMainPanel 3110004
1008 IllustrateMainPanel demo14 312 240
1010 IllustrateListPanel 3110006
1011 MainTopMenu main -585 255
1012 GameMainPanel 3100007
1013 GameMainPanel main1 515 265
1014 LoneHeroMainPanel 3100008
1015 LoneHeroMainPanel demo15 265 -70
1016 LoneHeroChapterlListPanel 3100009
1017 LoneHeroChapterlListPanel demo13 380 270
1018 LoneHeroLevelListPanel 3100010
1019 LoneHeroLevelListPanel demo13 380 270
1020 LoneHeroLevelDetailPanel 3100011
1021 LoneHeroLevelDetailPanel demo14 507 -133
`,
  `
2001 start
2003 GameMainPanel 3100013
2004 MainTopMenu battleMenu -500 -270
2005 GameBattleMenuPanel 3100014
2006 GameBattleMenuPanel equip 470 280
2007 EquipMainPanel 3100015
2008 EquipMainPanel farrangeweapons -16 85
2009 EquipListPanel 3100016
2010 EquipListPanel item1 -85 115
2011 EquipDetailPanel 3100017
2012 EquipDetailPanel component1 48 -38
2015 EquipUpgradeComponentPanel 3100019
2016 MainTopMenu battleMenu -500 -270
2017 GameBattleMenuPanel 3100020
2018 GameBattleMenuPanel factory 570 -225
2019 ArsenalsMainPanel 3100021
2020 ArsenalsMainPanel demo16 400 -208
2021 ArsenalsMakeListPanel 3100022
2022 ArsenalsMakeListPanel item1 -85 115
2025 ArsenalsDetailPanel 3100024
2026 MainTopMenu battleMenu -500 -270
2027 GameBattleMenuPanel 3100025
2028 GameBattleMenuPanel trainers 125 -321
2029 TrainingBaseMainPanel 3100026
2030 TrainingBaseMainPanel demo15 330 145
2031 TrainingPanel 3100027
`,
  `
3001 start
3005 GameMainPanel 3100031
`,
];

export const guidecfg: Record<number, GuideRow> = byId(
  guides.flatMap((lines, guide) =>
    listed(lines).map(([id, page, said = '', x, y], place, steps): GuideRow => {
      const points = x !== undefined;
      const next = steps[place + 1];
      return {
        id: Number(id),
        guideid: guide + 1,
        page,
        button: points ? said : '',
        coordinate: points ? [Number(x), Number(y)] : [],
        text: points || said === '' ? '' : Number(said),
        ...(next && { nextStep: Number(next[0]) }),
      };
    }),
  ),
);
