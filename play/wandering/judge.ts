/** Judges whether a player has been told what he has done. */
import type { touch } from '../../game/framework/touch';
import { BattleEnd } from '../../game/lobby/battleEnd';
import { globalData } from '../../game/Manager/core/globalData';
import { getStringByTag } from '../../game/texts/stringGet';
import { speakingTime } from '../../platform/ends/speakingTime';
import type { Heard } from '../../platform/heard';
import type { GamePlayer } from '../driver/gamePlayer';
import { isByEar, isFighting, panelInFront, picture } from '../driver/onScreen';
import { hasHeard } from '../driver/transcript';
import type { Gesture } from './gesture';
import { entered } from './outsideEvents';

/** Whoever notices nothing for longer believes that nothing has happened. */
const patience = 0.3;
/** After a step he goes on sooner. */
const glance = 0.1;
const longestShow = 10;
/** The cue of the gesture itself doesn't tell what it has done. */
const ownCue = /^KQ_UI_(Select|Click)_/;
const noShow = /^KQ_UI_(Select|Click|Menu)_/;
const garbled = /[{}]|undefined|NaN|Infinity|\[object|\bnull\b/;
const complaints =
  /no english text \d+|There is no (panel|weapon|picture) .*|Failed to load.*|no atlas .*|unknown (item|weapon|arm).*|no monster is .*/;

/** A choice that is only heard, by everybody. */
const soundsOnly = /^(CollectionWeaponMessage|IllustrateAudio|MessageWorld|MessageList)Panel /;
/** A choice that may leave the picture as it is. */
const unseen = [
  // A number at its end.
  / ((increase|reduce)\d+|demo\d)$/,
  // The row wears its lock, and says why.
  /^LoneHero(Chapterl|Level)ListPanel /,
  // Rows that are only there to be read.
  /^ArsenalsBagPanel |^TrainingBaseMain1?Panel demo13$/,
];

export class Judge {
  /** While answers or reports fail, a gesture may tell nothing. All else is judged as ever. */
  excusesSilence = false;

  constructor(private readonly player: GamePlayer) {}

  /** Makes the gesture, and says what was wrong. Whoever is in a hurry doesn't wait to be told. */
  async tryOut(gesture: Gesture, isHurried: boolean): Promise<string | undefined> {
    const { ends, heard } = this.player;
    const start = ends.clock.now();
    const missing = this.excusesSilence ? () => undefined : this.expect(gesture, start);
    await gesture.act();
    if (!isHurried) await this.listen(missing, gesture.chosen ? patience : glance);

    const told = since(heard, start);
    const words = wordsOf(told);
    const complaint = complaints.exec(ends.logged.splice(0).join('\n'))?.[0] ?? this.debt();
    if (complaint) return complaint;
    if (garbled.test(words)) return `says "${words}"`;
    if (isHurried) return undefined;
    // A text of some minutes may still be in the way.
    return this.isSpeaking && ends.clock.now() - start >= longestShow * 1000 ? undefined : missing();
  }

  /** Our server answers at once: whoever is told again and again to wait for it, waits for something that is past. */
  async isKeptWaiting(): Promise<boolean> {
    const before = this.player.heard.length;
    await this.player.wait(longestShow);
    return hasHeard(this.player, getStringByTag('touch_waiting'), before);
  }

  /** A panel takes no choice while its show goes on, such as a draw that turns. */
  async sitOutShow(): Promise<void> {
    const { ends, wait } = this.player;
    const start = ends.clock.now();
    while (this.hasSounded(patience, noShow) && ends.clock.now() - start < longestShow * 1000)
      await wait(patience);
  }

  /** Answers with a question for later: what is the player still owed for this gesture? */
  private expect({ chosen = '' }: Gesture, start: number): () => string | undefined {
    const { ends, heard, machine } = this.player;
    const { platform } = machine;
    const front = panelInFront(platform);
    const wasByEar = isByEar();
    const choice = `${front?.node.name} ${chosen}`;
    // It may silence the voice, and sound like a gesture's own cue.
    if (chosen && soundsOnly.test(choice)) return () => undefined;
    const isOwed = actsOn(front, chosen) && !isExcused(choice);
    const before = { focus: focusOf(front), picture: isOwed && !wasByEar ? picture(platform) : '' };
    // While the guide speaks the panel keeps quiet, and the guide may end just after the gesture.
    const isGuideSpeaking = () => Boolean(panelInFront(platform)?.ttstype) && this.isSpeaking;
    const wasGuideSpeaking = isGuideSpeaking();
    return () => {
      if (ends.left || isByEar() !== wasByEar) return undefined;
      // This phone's own shop takes over from here.
      if (platform.profile.system === 'ios' && globalData.GlobalData_PanelLock) return undefined;
      if (!wasByEar) return isOwed && picture(platform) === before.picture ? 'shows nothing' : undefined;
      // Only sounds tell that he is back in the battle, and the page for desktops has none.
      if (platform.profile.page && isFighting(platform)) return undefined;
      const told = since(heard, start);
      const now = panelInFront(platform);
      if (wasGuideSpeaking || isGuideSpeaking()) return undefined;
      if (now && focusOf(now) !== before.focus && !wordsOf(told)) return `${now.node.name} says nothing`;
      return isOwed && told.every(({ sound = '' }) => ownCue.test(sound))
        ? 'nothing is heard of it'
        : undefined;
    };
  }

  /** He stays patient as long as he hears that something goes on: a voice that isn't done, a draw that turns. */
  private async listen(missing: () => unknown, atLeast: number): Promise<void> {
    const { ends, machine, wait } = this.player;
    const start = ends.clock.now();
    const isGoingOn = () =>
      this.isSpeaking ||
      // The page for desktops has no sounds to fill a wait.
      machine.platform.profile.page ||
      this.hasSounded(1, ownCue);
    await wait(atLeast);
    while (missing() && isGoingOn() && ends.clock.now() - start < longestShow * 1000) await wait(patience);
  }

  private hasSounded(lastSeconds: number, besides: RegExp): boolean {
    const { ends, heard } = this.player;
    return since(heard, ends.clock.now() - lastSeconds * 1000).some(
      ({ sound }) => sound && !besides.test(sound),
    );
  }

  private get isSpeaking(): boolean {
    const { ends, heard } = this.player;
    const now = ends.clock.now();
    const last = heard
      .slice(-200)
      .filter(({ speech }) => speech)
      .at(-1);
    // No voice is slower than half as long again.
    return last !== undefined && now <= last.at + 1.5 * speakingTime(last.speech ?? '', last.rate ?? 0.5);
  }

  /** Nobody holds less than nothing, or a part of a thing. */
  private debt(): string | undefined {
    for (const [kind, things] of Object.entries(this.player.server.account(entered())?.held ?? {})) {
      for (const [id, count] of Object.entries(things ?? {})) {
        if (!Number.isInteger(count) || count < 0) return `he holds ${count} of ${kind}:${id}`;
      }
    }
    return undefined;
  }
}

export function since(heard: readonly Heard[], start: number): readonly Heard[] {
  let first = heard.length;
  while (first > 0 && heard[first - 1].at >= start) first -= 1;
  return heard.slice(first);
}

function wordsOf(told: readonly Heard[]): string {
  return told
    .flatMap(({ speech }) => speech ?? [])
    .join(' ')
    .trim();
}

function isExcused(choice: string): boolean {
  // While an order is made no gesture counts, lest he pay twice.
  if (globalData.GlobalData_PanelLock) return true;
  // It tells him to wait.
  if (choice === 'LoginPanel waiting') return true;
  // The developers' form has no words for a value that is missing.
  if (choice.startsWith('debugNodeSettingPanel ')) return true;
  return !isByEar() && unseen.some((choices) => choices.test(choice));
}

/** Whether a panel does something when this item of its own is chosen. */
function actsOn(panel: touch | undefined, item: string): boolean {
  // A battle's result may take no choice at first, for he still shoots.
  if (!panel || (panel instanceof BattleEnd && panel.isNew)) return false;
  const { actions = {}, onRow } = panel as { actions?: Record<string, unknown>; onRow?: unknown };
  return item in actions || (onRow !== undefined && panel.slots.some(({ name }) => name === item));
}

function focusOf(panel: touch | undefined): string {
  return `${panel?.node.name}, ${panel?.focusedName} ${panel?.list.focusedRow}`;
}
