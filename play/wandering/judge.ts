/** Judges whether a player has been told what he has done. */
import type { touch } from '../../game/framework/touch';
import { globalData } from '../../game/Manager/core/globalData';
import { BoardPanel } from '../../game/rank/boardPanel';
import type { GamePlayer } from '../driver/gamePlayer';
import type { Doing } from './doings';
import { panelInFront, picture } from './onScreen';

/** Whoever notices nothing for longer believes that nothing has happened. */
const patience = 0.3;
/** The cue of the gesture itself doesn't tell what it has done. */
const ownCue = /^KQ_UI_(Select|Click)_/;
/** At their ends they stay as they are. */
const counter = /^(increase|reduce)\d|^demo\d$/;
/** Here a choice is only heard, by everybody, and may be the very sound of a gesture. */
const listening = [
  'CollectionWeaponMessagePanel',
  'IllustrateAudioPanel',
  'MessageWorldPanel',
  'MessageListPanel',
];
/** Rows that are only there to be read. */
const readOnly = /^ArsenalsBagPanel|^TrainingBaseMain1?Panel demo13/;

/** Does it, and says what was wrong. */
export async function tryOut(player: GamePlayer, { act, chosen = '' }: Doing): Promise<string | undefined> {
  const { ends, heard, machine, wait } = player;
  const front = () => panelInFront(machine.platform);
  const isBlind = () => globalData.GlobalData_TouchExplor;
  const mode = isBlind();
  const isChoice = actsOn(front(), chosen);
  const before = { focus: focusOf(front()), picture: picture(machine.platform), lines: ends.logged.length };
  const start = ends.clock.now();
  await act();
  await wait(patience);

  const told = heard.filter(({ at }) => at >= start);
  const words = told.map(({ speech = '' }) => speech).join(' ');
  const missing = /no english text \d+/.exec(ends.logged.slice(before.lines).join('\n'));
  if (missing) return missing[0];
  if (/[{}]|undefined|NaN|\[object/.test(words)) return `says "${words}"`;
  if (ends.left || isBlind() !== mode) return undefined;

  if (!isBlind()) {
    const isStill = picture(machine.platform) === before.picture;
    return isStill && isChoice && !counter.test(chosen) ? 'shows nothing' : undefined;
  }
  const focus = focusOf(front());
  if (focus !== before.focus && words.trim() === '') return `${focus} says nothing`;
  const isTold = told.some(({ sound = '' }) => !ownCue.test(sound));
  return isChoice && !isTold ? 'nothing is heard of it' : undefined;
}

/** Whether a panel does something when this item of its own is chosen. */
function actsOn(panel: touch | undefined, item: string): boolean {
  if (!panel || listening.includes(panel.node.name) || isBoard(panel)) return false;
  if (readOnly.test(`${panel.node.name} ${item}`)) return false;
  const { actions = {}, onRow } = panel as { actions?: Record<string, unknown>; onRow?: unknown };
  return item in actions || (onRow !== undefined && panel.slots.some(({ name }) => name === item));
}

/** Only the places that bring something lead anywhere. */
function isBoard(panel: touch): boolean {
  return panel instanceof BoardPanel;
}

function focusOf(panel: touch | undefined): string {
  return `${panel?.node.name}, ${panel?.focusedName} ${panel?.list.focusedRow}`;
}
