/** Where the Lone Hero begins: how the player stands, and the way to the chapters. */
import { itemDataModel } from '../bag/itemDataModel';
import { placeOfStage } from '../config/GdStagecfg';
import { equipDataModel } from '../equip/equipDataModel';
import { touch } from '../framework/touch';
import { globalData } from '../Manager/core/globalData';
import { rankDataModel } from '../rank/rankDataModel';
import { getStringByTag } from '../texts/stringGet';
import { trainedLevel } from '../trainingBase/trainingBonuses';
import { AGILITY, FOCUS, STRENGTH } from '../trainingBase/trainingKinds';
import { mapDataModel } from './mapDataModel';

/** Tells the arms screens to come back here. */
const loneHero = 1;

export class LoneHeroMainPanel extends touch {
  argsPanelData(): void {
    // These values are read once, so that the title and the sentence in demo13 show the same
    // figures.
    const score = rankDataModel.getGDScore();
    const firePower = equipDataModel.getCheckAllFireNum();
    const title = itemDataModel.getUserLevelString();
    // The levels come back in the order of the kinds, and the destructuring relies on it: swap two
    // on one side alone and the labels are wrong.
    const [strength, agility, focus] = [STRENGTH, AGILITY, FOCUS].map(trainedLevel);
    this.write('title', {
      score: String(score),
      firePower: String(firePower),
      level: `${title} (${itemDataModel.getUserNextLevelExpString()})`,
      strength: String(strength),
      agility: String(agility),
      focus: String(focus),
    });
    // demo14 to demo16 have their handlers under the same names in actions; demo13 has none. Its
    // num6 is the sum of the three trainings: levels 3, 4 and 5 give 12.
    this.show({
      demo13: getStringByTag(1500001, {
        num1: score,
        num2: firePower,
        num3: title,
        num4: itemDataModel.getUserNextLevelNeedExp(),
        num5: itemDataModel.userEnergy,
        num6: strength + agility + focus,
      }),
      demo14: 1500002,
      demo15: { Label1: 1500003, Label2: getStringByTag(1200026, { num1: formatChapterSection() }) },
      demo16: 1500004,
    });
  }

  actions = {
    demo14: () => this.go('battleLoneHero/LoneHeroRankListSelectPanel'),
    // Names no chapter, unlike the way back from a chapter's stages, which passes the one just
    // left.
    demo15: () => this.go('battleLoneHero/LoneHeroChapterlListPanel'),
    demo16: () => {
      // Set before the panel opens, so that the mark is there from its first moment.
      globalData.GlobalGameData_enterEquipType = loneHero;
      this.go('equip/EquipTallyPanel');
    },
  };

  back = 'main/GameMainPanel';
}

function formatChapterSection(): string {
  // The progress is one value, split here because the sentence has a gap for the chapter and
  // another for the stage.
  const { chapter, stage } = placeOfStage(mapDataModel.getMaxStageProgress());
  return getStringByTag(1500044, { num1: chapter, num2: stage });
}
