/** A question with a button below. Whoever can't see it confirms with a touch anywhere, or with Enter. */
import { Component, type Key, platform } from '../../platform/platform';
import { keyCodes } from '../framework/keyCodes';
import * as commonUtils from '../Manager/core/commonUtils';
import { registEvent } from '../Manager/core/event';
import { setIsAccessibilityElement } from '../Manager/core/phoneScreen';
import { GlobalTTSManager } from '../Manager/core/root';
import { secondsToHear } from '../Manager/core/speech/speech';
import { UIManager } from '../Manager/core/UIManager';
import { getStringByTag } from '../texts/stringGet';

type Action = () => void;

export class DialogLayer extends Component {
  private ok: Action | undefined;
  private cancel: Action | undefined;
  private closed: Action | undefined;

  override onLoad(): void {
    setIsAccessibilityElement('yes');
    commonUtils.writeLabel(this.node, 'okBtn/Label', getStringByTag(1300039));
    commonUtils.writeLabel(this.node, 'cancelBtn/Label', getStringByTag(1300040));
    const touched: Record<string, Action> = {
      okBtn: this.confirm,
      addNode: this.confirm,
      cancelBtn: this.refuse,
      closeBtn: this.closeDialog,
    };
    for (const [name, react] of Object.entries(touched)) this.node.find(name)?.touch.on('end', this, react);
    registEvent('keyDown1', this, this.onKey);
  }

  showTipsWithOkBtn(text: string, ok?: Action, cancel?: Action, closed?: Action): void {
    Object.assign(this, { ok, cancel, closed });
    commonUtils.writeLabel(this.node, 'tipsLabel', text);
    // A call may have cut the question, and his next touch answers it.
    platform.onShow(() => {
      if (this.node.isValid && secondsToHear() === 0) GlobalTTSManager.TTSSpeak(text);
    });
  }

  private onKey({ keyCode }: Key): void {
    // The question whether to leave the game may lie above this one.
    if (keyCode === keyCodes.enter && !UIManager.getInstance().getPanel('exitPanel')) this.confirm();
  }

  private confirm(): void {
    this.leave(this.ok);
  }

  private refuse(): void {
    this.leave(this.cancel);
  }

  private closeDialog(): void {
    this.leave(this.closed);
  }

  /** Once: the node still hears touches until the end of the frame. */
  private leave(action: Action | undefined): void {
    this.ok = this.cancel = this.closed = undefined;
    this.node.detach();
    this.node.destroy();
    action?.();
  }
}
