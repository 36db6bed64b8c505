/** Logs in with an account's name, which is typed; nothing else is asked. */
import { EditBox, platform } from '../../platform/platform';
import { showWaiting } from '../framework/waiting';
import type { PlayerRecord } from '../Manager/core/globalData';
import { setIsAccessibilityElement } from '../Manager/core/phoneScreen';
import { getStringByTag } from '../texts/stringGet';
import { Login } from './login';

/** Where the device keeps the last name. */
const lastName = '11';
/** The server knows by this text that there was no ticket. */
export const loginByName = '账号登录';

export class AccountLoginPanel extends Login {
  /** False while the server is asked. */
  isulock = true;

  override onLoad(): void {
    super.onLoad();
    platform.view.takeKeys();
    this.field?.edits.on('text-changed', this, this.textChanged);
    this.field?.edits.on('editing-did-ended', this, this.keepName);
  }

  argsPanelData(): void {
    setIsAccessibilityElement('yes');
    this.wait(false);
    const known = platform.storage.get(lastName);
    if (this.field) this.field.text = known ?? 'test001';
    this.show({ title: 2150039, name: known || 2150040, sure: 1300039 });
  }

  actions = {
    name: () => {
      const { field } = this;
      if (!field) return;
      if (!field.node.active) field.text = '';
      field.node.active = true;
      field.focus();
    },
    sure: () => {
      if (!this.isulock) return;
      this.wait(true);
      this.keepName();
      this.say(getStringByTag('LoginPanel_waiting'));
      this.enter(this.field?.text ?? '', loginByName);
    },
  };

  close(): void {
    this.wait(false);
  }

  protected override arrive(player: PlayerRecord): void {
    this.wait(false);
    super.arrive(player);
  }

  /** Enter ends the name: it comes as a line break. */
  private textChanged(field: EditBox): void {
    this.say(`${field.text}回车结束`);
    if (!/[\r\n]/.test(field.text)) return;
    field.text = field.text.replace(/[\r\n]/g, '');
    this.write('name', `账号:${field.text}`);
    field.leave();
    field.node.active = false;
    platform.view.takeKeys();
  }

  private keepName(): void {
    platform.storage.set(lastName, this.field?.text ?? '');
  }

  private wait(waiting: boolean): void {
    this.isulock = !waiting;
    showWaiting(this, waiting);
  }

  private get field(): EditBox | null {
    return this.find('name')?.find('inputValue')?.component(EditBox) ?? null;
  }
}
