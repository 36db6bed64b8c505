/** The fights with other players that have brought or cost points, one a row. */
import type { Node } from '../../platform/platform';
import { touch } from '../framework/touch';
import { plainName } from '../friend/players';
import { getStringByTag } from '../texts/stringGet';
import { type LogEntry, LogType } from './reports';

const marks = 'image/battle/battleTeamraid/teamraidPlist';

export abstract class PointsLog<Entry extends LogEntry> extends touch<Entry> {
  protected abstract readonly resultPanel: string;
  /**
   * Kept whole, not just its `logList`, because the result panel is opened again with it on the
   * way back.
   */
  private result: unknown;

  argsPanelData(result: { logList: readonly Entry[] }): void {
    this.result = result;
    this.write('title', 2070045);
    // Called through `this`, so a subclass that overrides `showEntry` has its own version fill the
    // rows.
    this.showRows(result.logList, (entry, slot) => this.showEntry(entry, slot));
  }

  back(): void {
    this.go(this.resultPanel, this.result);
  }

  /** "Label" is what is heard. */
  protected showEntry({ type, name: told, score }: Entry, slot: Node): Record<string, string> {
    const name = plainName(told);
    // One type picks both pictures: a won fight gets "jibai" and "defen", any other the losing
    // pair.
    const [fight, points] = type === LogType.won ? ['jibai', 'defen'] : ['beijibai', 'diufen'];
    this.paint(slot.find('biaoshi'), `${marks}#${fight}`);
    this.paint(slot.find('biaoshi1'), `${marks}#${points}`);
    const Label = getStringByTag(type === LogType.lost ? 2070027 : 2070026, { num1: name, num2: score });
    // The score goes as a string, since a bare number given as a text is a tag, like the title's
    // 2070045.
    return { string1: name, string2: `${score}`, Label };
  }
}
