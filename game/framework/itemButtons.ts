/** The buttons on the items, for players who see. They lie above the gestures, so for others they are off. */
import { Button, type Node, Sprite } from '../../platform/platform';
import { sendEvent } from '../Manager/core/event';
import { globalData } from '../Manager/core/globalData';
import { UIManager } from '../Manager/core/UIManager';

/** Makes an item's "sunbtn" a button that bears the item's name; each target's handler is called once a click. */
export function setUpButton(item: Node, target: object, clicked: (button: Button) => void): void {
  const node = item.find('sunbtn');
  if (!node) return;
  const sighted = !globalData.GlobalData_TouchExplor;
  const button = node.component(Button) ?? node.addComponent(Button);
  button.enabled = sighted;
  button.interactable = sighted;
  button.scales = true;
  button.name = item.name;
  button.clicks.on('click', target, clicked);
  const picture = item.component(Sprite);
  if (picture && sighted) picture.enabled = false;
}

/** All panels share the top bar, so its buttons answer to themselves, and go with their scene. */
export function setUpTopButton(item: Node): void {
  setUpButton(item, item, clickTop);
}

function clickTop(button: Button): void {
  UIManager.getInstance().setAudioStauts(1);
  sendEvent('onSunPersonClick', button);
}
