/** The form of one cheat: a row for each of its values, and one that sends them. */
import { EditBox, platform } from '../../platform/platform';
import { takeEnter } from '../framework/typing';
import { globalData } from '../Manager/core/globalData';
import { recordIn } from '../Manager/core/records';
import { userDataModel } from '../net/userDataModel';
import { CheatPanel } from './cheatPanel';
import type { Cheat } from './debugNodePanel';

const sendRow = 'continue';
/**
 * Used only when the build's profile names no cheat service of its own.
 */
const usualPort = 8091;

export class debugNodeSettingPanel extends CheatPanel<string> {
  private debugData!: Cheat;
  /** The values by their keys; only those that were ended with Enter. */
  private readonly postInfo = new Map<string, string>();
  /**
   * The key whose value the box is taking. edit() sets it before the box gets the focus, and
   * textChanged() files the text under it.
   */
  private editedKey = '';

  override onLoad(): void {
    super.onLoad();
    this.editbox?.edits.on('text-changed', this, this.textChanged);
    this.editbox?.edits.on('editing-did-ended', this, () => platform.view.takeKeys());
  }

  argsPanelData(command: Cheat): void {
    this.debugData = command;
    // Several cheats share keys such as "taskid", so a value left from the last form would
    // otherwise be sent with this one.
    this.postInfo.clear();
    this.reveal('inputValue', false);
    // The sending row comes last and is told from the others by its text alone, so no cheat may
    // have a key called "continue".
    this.showEntries([...command.debugMsg, sendRow], (key) => this.textOf(key));
  }

  onRow(key: string): void {
    if (key === sendRow) this.sendPostRequest();
    else this.edit(key);
  }

  back = 'debugNodePanel';

  private edit(key: string): void {
    const { editbox } = this;
    if (!editbox) return;
    this.editedKey = key;
    // A value given earlier comes back for correction; a key without one starts with an empty box.
    editbox.text = this.postInfo.get(key) ?? '';
    editbox.node.active = true;
    editbox.focus();
    if (editbox.text) this.say(editbox.text);
  }

  private textChanged(box: EditBox): void {
    // Until Enter arrives the text is only spoken, and postInfo keeps what it had.
    if (!takeEnter(box)) {
      this.say(box.text);
      return;
    }
    this.postInfo.set(this.editedKey, box.text);
    // The row's text has changed, for example from "sum" to "sum:77", so the rows are shown again.
    this.showItemlistPage();
    this.say(this.textOf(this.editedKey));
  }

  private async sendPostRequest(): Promise<void> {
    const { debugName, debugMsg } = this.debugData;
    const userId = userDataModel.model.id;
    // Asks whether each key was ended with Enter, not whether its text is filled: an empty value
    // counts as given. If a key or the user's id is lacking, nothing is sent and nothing is said.
    if (!userId || !debugMsg.every((key) => this.postInfo.has(key))) return;
    const fields = [
      ['type', debugName],
      ['userid', userId],
      ...debugMsg.map((key) => [key, this.postInfo.get(key)]),
    ];
    // For addProp this ends in "proptype=1&id=3&sum=77", after the type and the user's id. Only
    // values are encoded, so the keys in the table must be fit for a query as they stand.
    const query = fields.map(([key, value = '']) => `${key}=${encodeURIComponent(value)}`).join('&');
    const headers = { 'Content-Type': 'text/plain;charset=UTF-8' };
    const { status, body } = await platform.get(`${cheatService()}/test/exectest?${query}`, headers);
    const isAnswer = typeof status === 'number' && status >= 200 && status <= 400;
    if (isAnswer && recordIn(body)?.msg === 'ok') this.tell('增加成功');
  }

  private textOf(key: string): string {
    if (key === sendRow) return '发送';
    return this.postInfo.has(key) ? `${key}:${this.postInfo.get(key)}` : key;
  }

  private get editbox(): EditBox | null {
    return this.find('inputValue')?.component(EditBox) ?? null;
  }
}

/** Unless the build knows better, it runs beside the game server. */
function cheatService(): string {
  // Keeps what stands before the first colon, so the port of the game server gives way to the
  // usual one.
  const [host] = globalData.GlobalData_websocketURL.split(':');
  return platform.profile.cheatService ?? `http://${host}:${usualPort}`;
}
