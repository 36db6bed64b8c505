/** Logs in with an account's name, which is typed; nothing else is asked. */
import { EditBox, platform } from '../../platform/platform';
import { takeEnter } from '../framework/typing';
import { setIsAccessibilityElement } from '../Manager/core/phoneScreen';
import { getStringByTag } from '../texts/stringGet';
import { Login, lastName } from './login';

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
    this.isulock = true;
    // A stored empty name counts as known for the field, which stays empty, but not for the item,
    // which then shows the prompt 2150040.
    const known = platform.storage.get(lastName);
    if (this.field) this.field.text = known ?? 'test001';
    this.show({ title: 2150039, name: known || 2150040, sure: 1300039 });
  }

  actions = {
    name: () => {
      const { field } = this;
      if (!field) return;
      // A field that is still hidden is emptied as it opens; one that is already open keeps its
      // text, so that a typed name can be corrected.
      if (!field.node.active) field.text = '';
      field.node.active = true;
      field.hint = getStringByTag(2150040);
      field.focus();
      this.say(2150040);
    },
    sure: () => {
      // Further presses are dropped until refused opens the lock again. That happens after giving
      // up too, since gaveUp in Login calls refused.
      if (!this.isulock) return;
      this.isulock = false;
      this.enterByTypedName(this.field?.text ?? '');
    },
  };

  protected override refused(): void {
    this.isulock = true;
  }

  private textChanged(field: EditBox): void {
    // Until an Enter arrives, each change reads the whole name back, not just the last letter.
    if (!takeEnter(field)) {
      this.say(getStringByTag('AccountLoginPanel_typing', { name: field.text }));
      return;
    }
    this.write('name', getStringByTag('AccountLoginPanel_typed', { name: field.text }));
    this.selectItem();
  }

  /**
   * Keeps the name even if the player never confirms it; enterByTypedName stores it again on
   * login.
   */
  private keepName(): void {
    platform.storage.set(lastName, this.field?.text ?? '');
  }

  /**
   * Null where the node or its EditBox is missing, so each user has to allow for that.
   */
  private get field(): EditBox | null {
    return this.find('name')?.find('inputValue')?.component(EditBox) ?? null;
  }
}
