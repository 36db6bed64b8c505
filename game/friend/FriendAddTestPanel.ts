/** Finds a friend by his number, and tells the player his own. */
import { EditBox } from '../../platform/platform';
import { touch } from '../framework/touch';
import { lineIn, takeEnter } from '../framework/typing';
import * as commonUtils from '../Manager/core/commonUtils';
import { globalData } from '../Manager/core/globalData';
import { UIManager } from '../Manager/core/UIManager';
import { userDataModel } from '../net/userDataModel';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { applicationSent, applyTo } from './applyTo';
import { FriendPanelEnum } from './FriendPanelEnum';

const typeANumber = 2150035;

export class FriendAddTestPanel extends touch {
  /** Kept while the digit pad comes and goes, and forgotten with the panel. */
  private entry = '';

  argsPanelData(): void {
    // An empty result falls back to the number entered before; without that, it would wipe the
    // entry.
    this.hear('inputID', (digits) => this.take(digits || this.entry));
    this.hearOwnAnswer(S2CMsgDefine.S2C_ADD_FRIEND_RESPONSE, this.sent);
    this.field?.edits.on('text-changed', this, this.typed);
    this.take(this.entry);
    this.show({ title: asNumber(ownId()), copytitle: 2050009, sure: 2150036, desLabel: 2150034 });
  }

  actions = {
    // Both ways of entering a number end in take: the popup's digits come through inputID, the
    // field's text through typed.
    name: () => (globalData.GlobalData_TouchExplor ? this.popUp('common/EnterNumber') : this.beginTyping()),
    copytitle: () => commonUtils.copyText(ownId()),
    sure: () => {
      // Spaces in front are skipped, and whatever follows the first run of digits is dropped: "
      // 12a3" gives 12, while "a12" gives nothing and brings the prompt again. An id too large for
      // a message is refused later, in applyTo.
      const digits = this.entry.match(/^\s*(\d+)/)?.[1];
      if (digits) applyTo(this, Number(digits));
      else this.tell(typeANumber);
    },
  };

  back(): void {
    UIManager.getInstance().closeRemoveOpenPanel(this.node.name, FriendPanelEnum.FRIEND_MAIN);
  }

  override onSlideEsc(): void {}

  private get field(): EditBox | null {
    return this.find('name/inputValue')?.component(EditBox) ?? null;
  }

  private beginTyping(): void {
    const { field } = this;
    if (!field) return;
    // takeEnter switches the node off, so a press after Enter starts with an empty field and an
    // empty entry, while a press during typing keeps what is there.
    if (!field.node.active) {
      field.text = '';
      this.take('');
    }
    field.node.active = true;
    field.hint = getStringByTag(typeANumber);
    field.focus();
  }

  /** The Enter key ends the typing; whoever clicks on without it has typed his number all the same. */
  private typed(field: EditBox): void {
    this.take(lineIn(field));
    takeEnter(field);
  }

  private take(entry: string): void {
    this.entry = entry;
    this.write('name', entry ? asNumber(entry) : typeANumber);
  }

  /**
   * Pressing sure closes nothing by itself: where applyTo refuses, the panel stays with its entry,
   * and this runs once the answer has come.
   */
  private sent(): void {
    this.tell(applicationSent);
    this.back();
  }
}

function ownId(): string {
  return String(userDataModel.model.id);
}

function asNumber(digits: string): string {
  return getStringByTag(1200059) + digits;
}
