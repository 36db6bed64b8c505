import { Button, type Component } from '../../platform/platform';

/** Gives the buttons below a component what they do, by their names; a layout may lack any of them. */
export function bindButtons(owner: Component, actions: Record<string, () => void>): void {
  for (const [name, action] of Object.entries(actions)) {
    owner.node.find(name)?.component(Button)?.clicks.on('click', owner, action);
  }
}
