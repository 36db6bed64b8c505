/** The stages of one chapter. It opens on the first that hasn't been cleared. */
import type { Node } from '../../platform/platform';
import type { Texts } from '../framework/touch';
import { type Chapter, mapDataModel, type StageEntry, starsOfAStage, starsWon } from './mapDataModel';
import { ProgressList } from './progressList';

export type ChapterStages = Pick<Chapter, 'info' | 'stageList'>;

export class LoneHeroLevelListPanel extends ProgressList<StageEntry> {
  protected readonly lockNote = 1500012;
  protected readonly pictureNode = 'imagesBG';
  private chapter!: ChapterStages;

  /**
   * Copies just these two fields, so whatever else the caller's chapter holds doesn't travel on to
   * the detail panel. onRow and back both read the copy.
   */
  argsPanelData({ info, stageList }: ChapterStages): void {
    this.chapter = { info, stageList };
    // Won stars of 3, 2, 0 and 0 give index 2. When no stage is without stars, findIndex gives -1
    // and Math.max turns it into 0, the first row; an empty list ends at 0 too.
    const next = stageList.findIndex((stage) => starsWon(stage) === 0);
    this.showRows(stageList, (stage, slot) => this.showStage(stage, slot), Math.max(0, next));
  }

  onRow(stage: StageEntry): void {
    // A locked stage still has its row, so the lock is asked about again at the tap.
    if (mapDataModel.CheckLevelUnlockById(stage.stageId)) {
      this.go('battleLoneHero/LoneHeroLevelDetailPanel', { ...this.chapter, stageDetal: stage });
    } else this.say(this.lockNote);
  }

  back(): void {
    this.go('battleLoneHero/LoneHeroChapterlListPanel', this.chapter.info.id);
  }

  private showStage(stage: StageEntry, slot: Node): Texts {
    return this.showProgress(slot, {
      name: stage.info.name,
      picture: stage.info.stage_bg1,
      isOpen: mapDataModel.CheckLevelUnlockById(stage.stageId),
      won: starsWon(stage),
      most: starsOfAStage,
    });
  }
}
