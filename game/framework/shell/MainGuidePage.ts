/** Leads new players through the game: it says something on a panel, or waits until they use a certain item. */
import { Button, Component, Label, type Node, platform } from '../../../platform/platform';
import { type GuideRow, guidecfg } from '../../config/guidecfg';
import * as commonUtils from '../../Manager/core/commonUtils';
import { registEvent } from '../../Manager/core/event';
import { globalData } from '../../Manager/core/globalData';
import { JumpManager } from '../../Manager/core/JumpManager';
import { GlobalTTSManager } from '../../Manager/core/root';
import { UIManager } from '../../Manager/core/UIManager';
import { userDataHandler } from '../../net/userDataHandler';
import { userDataModel } from '../../net/userDataModel';
import type { Values } from '../../texts/placeholders';
import { getStringByTag } from '../../texts/stringGet';
import { moveFrame } from '../announcing';

/** What the guide needs of a panel. */
interface GuidedPanel {
  node: Node;
  ttstype: number;
  list: { items: readonly Node[]; topItems: readonly Node[]; focused?: Node };
  selectItem(): void;
}

/** A step that is being said. */
interface Speech {
  step: GuideRow;
  panel: GuidedPanel;
  /** Its number among all that is said: once there is a higher one, something else is being said. */
  ttsid: number;
  /** Where the player stood when it began. */
  from?: Node;
}

/** A panel's `ttstype` while the guide speaks on it; closing sets it back. */
const quiet = 9;
/** The page of steps that wait for an item of the top bar: these can be taken on every panel. */
const topBar = 'MainTopMenu';
/** The step that teaches fighting. */
const lesson = guidecfg[1020];
const home = 'GameMainPanel';

/** The steps from which he was sent on his errand again: each connection brings them anew. */
let sentFrom: object | undefined;

export class MainGuidePage extends Component {
  private panel: GuidedPanel | null = null;
  private speech: Speech | null = null;
  /** The step that waits for its item. */
  private awaited: GuideRow | null = null;

  override onLoad(): void {
    this.node.drawOrder = 1000;
    registEvent('touchTopMenu', this, this.activated);
    registEvent('onSunPersonClick', this, this.clicked);
    this.node.find('mask')?.component(Button)?.clicks.on('click', this, this.clickNextGuide);
  }

  /** Called by every panel that has gathered its items. */
  initPanel(panel: GuidedPanel): void {
    // What another panel cuts short isn't said yet: it comes again where it belongs.
    if (this.speech && this.speech.panel !== panel) this.endSpeech(this.speech);
    this.panel = panel;
    this.startGuide();
    if (panel.node.name === home && userDataModel.guideList !== sentFrom) this.remind();
  }

  /** Whoever left the game on an errand is sent on it again from here, and then hears the panel's own first words. */
  private remind(): void {
    const isStart = !sentFrom;
    sentFrom = userDataModel.guideList;
    const next = userDataModel.getNextGuideInfo();
    if (!next || this.speech) return;
    const sentHim = Object.values(guidecfg).filter(({ id, text }) => {
      const errand = userDataModel.getNextGuideInfo(id);
      return text && id < next.id && (errand?.page === home || errand?.page === topBar);
    });
    const last = sentHim.at(-1);
    if (!last) return;
    // The guide goes on after whichever step stands last, so this takes it back to that errand.
    userDataModel.guideList.push({ id: last.id });
    this.startGuide();
    // A connection that comes back changes nothing for him.
    if (isStart) this.tellErrand();
  }

  /** For a blind player who may have lost what was being said, or what he was sent to do. */
  sayAgain(): void {
    if (this.speech) {
      this.endSpeech(this.speech);
      this.startGuide();
    } else this.tellErrand();
  }

  private tellErrand(): void {
    const { awaited, panel } = this;
    const sentHim = Object.values(guidecfg).find(({ nextStep }) => nextStep === awaited?.id);
    if (!sentHim || !globalData.GlobalData_TouchExplor) return;
    const errand = sentHim.page === panel?.node.name ? textOf(sentHim) : wayFrom(sentHim);
    if (errand) GlobalTTSManager.TTSShowTipsSpeak(errand);
  }

  /** In sighted mode nothing is spoken, so the player says himself that he has read the text. */
  clickNextGuide(): void {
    if (globalData.GlobalData_TouchExplor) return;
    if (this.speech) this.said(this.speech);
    else this.startGuide();
  }

  private startGuide(): void {
    const next = userDataModel.getNextGuideInfo();
    const { panel } = this;
    // Whoever opens a stage before the guide leads there is taught to fight at once, and skips the steps between.
    const isUntaught = next && next.id < lesson.id && panel?.node.name === lesson.page;
    const step = isUntaught ? lesson : next;
    this.awaited = null;
    this.node.active = false;
    if (!step || !panel) return;
    const goal = step.page === topBar && userDataModel.getNextGuideInfo(step.id)?.page;
    // Whoever is sent back to a menu may also slide up until he is there.
    if (goal === panel.node.name) this.finish(step);
    else if (step.text && step.page === panel.node.name) this.say(step, panel);
    else if (step.button) this.pointAt(step, panel);
  }

  private say(step: GuideRow, panel: GuidedPanel): void {
    const text = textOf(step);
    this.showParts(
      { mask: true, guidebg1: true, guidebg2: true, goOn: !globalData.GlobalData_TouchExplor },
      text,
    );
    const isBeingSaid = this.speech?.step === step && panel.ttstype === quiet;
    if (isBeingSaid) return;
    const speech = { step, panel, ttsid: GlobalTTSManager._ttsid + 1, from: panel.list.focused };
    this.speech = speech;
    panel.ttstype = quiet;
    GlobalTTSManager.TTSSpeak(text, () => this.said(speech));
  }

  private said(speech: Speech): void {
    if (this.speech !== speech) return;
    const isOpen = speech.panel.ttstype === quiet;
    this.endSpeech(speech);
    if (isOpen) this.finish(speech.step);
    // Not before, for he may have moved meanwhile, unheard.
    const { focused } = speech.panel.list;
    const isCut = speech.ttsid !== GlobalTTSManager._ttsid;
    if (this.awaited && this.awaited.button === focused?.name) GlobalTTSManager.TTSSpeak(told('here'));
    else if (focused !== speech.from && !isCut) speech.panel.selectItem();
  }

  private endSpeech({ panel }: Speech): void {
    this.speech = null;
    panel.ttstype = 0;
  }

  private pointAt(step: GuideRow, panel: GuidedPanel): void {
    this.awaited = step;
    const items = [...panel.list.topItems, ...panel.list.items];
    const isHere = step.page === panel.node.name || step.page === topBar;
    const item = isHere ? items.find(({ name }) => name === step.button) : undefined;
    this.showParts({ animation: item !== undefined }, '');
    // The pointer may stand on the edge between two items. By ear a frame means the focus, and nothing else.
    const frame = this.node.find('awaited');
    if (item && frame && !globalData.GlobalData_TouchExplor) moveFrame(frame, item);
    const pointer = this.node.find('animation');
    const [x = 0, y = 0] = step.coordinate;
    if (pointer) Object.assign(pointer, { x: x - 10, y: y + 10 });
  }

  /** A blind player has used an item. */
  private activated(item?: Node): void {
    const { speech } = this;
    const next = speech && userDataModel.getNextGuideInfo(speech.step.id);
    // Whoever does at once what he is told needn't hear the end, unless it starts the battle that he is being taught.
    if (speech && next?.nextStep && next.button === item?.name) {
      this.endSpeech(speech);
      this.finish(speech.step);
    }
    const { awaited } = this;
    if (!item || !awaited || globalData.GlobalData_PanelLock) return;
    const isHere = awaited.page === topBar || UIManager.getInstance().getPanel(awaited.page);
    if (isHere && item.name === awaited.button) this.finish(awaited);
  }

  private clicked(button: Button): void {
    if (this.awaited && button.name === this.awaited.button) this.finish(this.awaited);
  }

  private finish({ id }: GuideRow): void {
    userDataHandler.finishGuideStep(id);
    this.startGuide();
  }

  private showParts(shown: Record<string, boolean>, text: string): void {
    this.node.active = true;
    for (const name of ['mask', 'guidebg1', 'guidebg2', 'goOn', 'awaited', 'animation']) {
      const part = this.node.find(name);
      if (part) part.active = shown[name] ?? false;
    }
    commonUtils.writeLabel(this.node, 'Label', text);
    // A blind player's fingers go on walking the panel below.
    const mask = this.node.find('mask')?.component(Button);
    if (mask) mask.interactable = !globalData.GlobalData_TouchExplor;
  }
}

function textOf(step: GuideRow): string {
  return getStringByTag(step.text, { way: wayFrom(step), fight: howToFight() });
}

/** Tells blind players how to reach the top bar's item that the next step waits for; the others see a pointer. */
function wayFrom({ id }: GuideRow): string {
  const next = userDataModel.getNextGuideInfo(id);
  const item = JumpManager.getInstance().getTopMenu()?.find(`Layout/${next?.button}/Label`)?.component(Label);
  return item ? wayTo(item.text) : '';
}

export function wayTo(topBarItem: string): string {
  return globalData.GlobalData_TouchExplor ? told('way', { num1: topBarItem }) : '';
}

export function howToFight(): string {
  return told('fight');
}

/** In the words for what the player has in his hands. */
function told(what: 'way' | 'here' | 'fight', values?: Values): string {
  const hands = platform.lastInput === 'finger' ? 'finger' : 'keys';
  return getStringByTag(`MainGuidePage_${what}_${hands}`, values);
}
