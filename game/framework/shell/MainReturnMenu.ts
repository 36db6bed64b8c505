/** The return item: the way back for whoever walks to the end of a list, or sees its button. */
import { Component, type Node } from '../../../platform/platform';
import { registEvent, sendEvent } from '../../Manager/core/event';
import { setUpButton } from '../itemButtons';

declare module '../../Manager/core/event' {
  interface EventData {
    returnPanel: unknown;
  }
}

export class MainReturnMenu extends Component {
  override onLoad(): void {
    this.node.drawOrder = 999;
    registEvent('touchTopMenu', this, this.activated);
    this.onAddMinYanPeopleClick();
  }

  /** Also called when the player changes between sight and ear. */
  onAddMinYanPeopleClick(): void {
    this.node.touchList = this.node.children;
    for (const item of this.node.children) setUpButton(item, this, this.goBack);
  }

  private activated(item?: Node): void {
    if (item && this.node.children.includes(item)) this.goBack();
  }

  private goBack(): void {
    sendEvent('returnPanel');
  }
}
