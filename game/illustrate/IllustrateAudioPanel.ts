/** Sounds of the game to listen to, one at a time. Whatever the player does next ends the one that plays. */
import type { Point } from '../../platform/platform';
import type { IllustrateRow } from '../config/illustratecfg';
import { touch } from '../framework/touch';
import { AudioManager } from '../Manager/core/AudioManager';
import { getAudioByTag } from '../texts/stringGet';
import { categories } from './entries';

/**
 * Registering, playing and stopping have to use the same number, or a sound couldn't be stopped.
 */
const player = 111;

export class IllustrateAudioPanel extends touch<IllustrateRow> {
  /**
   * Empty while there is nothing to stop.
   */
  private curAudioEvent = '';

  argsPanelData(rows: readonly IllustrateRow[]): void {
    AudioManager.getInstance().registerGameObject(player, 'IllustrateAudio');
    this.showRows(rows, (row) => row.audiodes);
  }

  onRow({ audio }: IllustrateRow): void {
    // Comes before the new name is stored, because stopping needs the old one.
    this.closeAudio();
    // A row without a sound ends the one before and then stays silent.
    this.curAudioEvent = getAudioByTag(audio) ?? '';
    if (this.curAudioEvent) AudioManager.getInstance().postEvent(this.curAudioEvent, player);
  }

  back(): void {
    this.go('illustrate/IllustrateListPanel', { type: categories.sounds });
  }

  close(): void {
    this.closeAudio();
  }

  /** A cue would lie over the beginning of the sound. */
  override onDoubleClick(fingers: number): void {
    // Set anew at each double tap, before the base class handles it: true only if a row has the
    // focus.
    this.isonDoubleClickAudio = this.focusedRow !== undefined;
    super.onDoubleClick(fingers);
  }

  override selectLeftItem(): void {
    this.closeAudio();
    super.selectLeftItem();
  }

  override selectRightItem(): void {
    this.closeAudio();
    super.selectRightItem();
  }

  override explore(at: Point): void {
    this.closeAudio();
    super.explore(at);
  }

  private closeAudio(): void {
    // Clearing the name afterwards makes a second call do nothing, as when several ways of leaving
    // follow each other.
    if (this.curAudioEvent) AudioManager.getInstance().stopEvent(this.curAudioEvent, player);
    this.curAudioEvent = '';
  }
}
