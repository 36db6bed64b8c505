/** The new player's guides. A step either says something on a panel or waits until an item is activated. */
import { byId, listed } from './rows';

export interface GuideRow {
  id: number;
  guideid: number;
  /** The panel on which the step shows, and where it is filed. */
  page: string;
  path: string;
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
1003 main/GameMainPanel 3110002
1004 MainTopMenu achievement -615 -150
1005 achievement/achievementPanel 3100003
1006 MainTopMenu help -375 -270
1007 illustrate/IllustrateMainPanel 3110004
1008 illustrate/IllustrateMainPanel demo14 312 240
1010 illustrate/IllustrateListPanel 3110006
1011 MainTopMenu main -585 255
1012 main/GameMainPanel 3100007
1013 main/GameMainPanel main1 515 265
1014 battleLoneHero/LoneHeroMainPanel 3100008
1015 battleLoneHero/LoneHeroMainPanel demo15 265 -70
1016 battleLoneHero/LoneHeroChapterlListPanel 3100009
1017 battleLoneHero/LoneHeroChapterlListPanel demo13 380 270
1018 battleLoneHero/LoneHeroLevelListPanel 3100010
1019 battleLoneHero/LoneHeroLevelListPanel demo13 380 270
1020 battleLoneHero/LoneHeroLevelDetailPanel 3100011
1021 battleLoneHero/LoneHeroLevelDetailPanel demo14 507 -133
`,
  `
2001 start
2003 main/GameMainPanel 3100013
2004 MainTopMenu battleMenu -500 -270
2005 bag/GameBattleMenuPanel 3100014
2006 bag/GameBattleMenuPanel equip 470 280
2007 equip/EquipMainPanel 3100015
2008 equip/EquipMainPanel farrangeweapons -16 85
2009 equip/EquipListPanel 3100016
2010 equip/EquipListPanel item1 -85 115
2011 equip/EquipDetailPanel 3100017
2012 equip/EquipDetailPanel component1 48 -38
2015 equip/EquipUpgradeComponentPanel 3100019
2016 MainTopMenu battleMenu -500 -270
2017 bag/GameBattleMenuPanel 3100020
2018 bag/GameBattleMenuPanel factory 570 -225
2019 arsenals/ArsenalsMainPanel 3100021
2020 arsenals/ArsenalsMainPanel demo16 400 -208
2021 arsenals/ArsenalsMakeListPanel 3100022
2022 arsenals/ArsenalsMakeListPanel item1 -85 115
2025 arsenals/ArsenalsDetailPanel 3100024
2026 MainTopMenu battleMenu -500 -270
2027 bag/GameBattleMenuPanel 3100025
2028 bag/GameBattleMenuPanel trainers 125 -321
2029 trainingBase/TrainingBaseMainPanel 3100026
2030 trainingBase/TrainingBaseMainPanel demo15 330 145
2031 trainingBase/TrainingPanel 3100027
`,
  `
3001 start
3005 main/GameMainPanel 3100031
`,
];

export const guidecfg: Record<number, GuideRow> = byId(
  guides.flatMap((lines, guide) =>
    listed(lines).map(([id, path, said = '', x, y], place, steps): GuideRow => {
      const points = x !== undefined;
      const next = steps[place + 1];
      return {
        id: Number(id),
        guideid: guide + 1,
        page: path.slice(path.lastIndexOf('/') + 1),
        path,
        button: points ? said : '',
        coordinate: points ? [Number(x), Number(y)] : [],
        text: points || said === '' ? '' : Number(said),
        ...(next && { nextStep: Number(next[0]) }),
      };
    }),
  ),
);
