/** The ten chapters. It opens on the newest that is unlocked, or on the one from which the player comes back. */
import type { Node } from '../../platform/platform';
import { taskDataModel } from '../dailyTask/taskDataModel';
import type { Texts } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import { type Chapter, mapDataModel, starsOfAStage } from './mapDataModel';
import { ProgressList } from './progressList';

export class LoneHeroChapterlListPanel extends ProgressList<Chapter> {
  protected readonly lockNote = 1500010;
  protected readonly pictureNode = 'imageBG';

  /**
   * Without an id, each unlocked chapter is marked and the last mark wins: open, open, locked
   * gives place 1. With an id, only that chapter is marked. If nothing is marked, lastIndexOf
   * answers -1, and the list opens at its first row.
   */
  argsPanelData(chapterId?: number): void {
    const chapters = mapDataModel.initChapterInfo();
    const focused = chapters
      .map(({ info, unlock }) => (chapterId ? info.id === chapterId : unlock))
      .lastIndexOf(true);
    this.showRows(chapters, (chapter, slot) => this.showChapter(chapter, slot), Math.max(0, focused));
  }

  /**
   * A locked chapter stays where it is and only says why.
   */
  onRow(chapter: Chapter): void {
    if (chapter.unlock) this.go('battleLoneHero/LoneHeroLevelListPanel', chapter);
    else this.say(this.lockNote);
  }

  back = 'battleLoneHero/LoneHeroMainPanel';

  private showChapter(chapter: Chapter, slot: Node): Texts {
    const { info, stageList, start: won, unlock: isOpen } = chapter;
    const most = stageList.length * starsOfAStage;
    // Showing a row is also what checks for the achievement: an open chapter with full stars is
    // passed on whenever it is drawn.
    if (isOpen && won >= most) taskDataModel.checkChapterAchievement(info.id);
    // The number is the chapter's place in the list, not its id. indexOf compares by identity, so
    // the chapter must be the very object that the list holds.
    const number = this.pageInfoList.indexOf(chapter) + 1;
    const name = getStringByTag(1500009, { num1: number, num2: getStringByTag(info.name) });
    return this.showProgress(slot, { name, picture: info.Campaign_bg1, isOpen, won, most });
  }
}
