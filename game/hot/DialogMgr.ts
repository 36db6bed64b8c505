/** Asks a question before there are panels: while the game's own files are brought up to date. */
import { platform } from '../../platform/platform';
import type { DialogLayer } from './DialogLayer';

export const DialogMgr = {
  /** With one answer; a question without a scene to stand in isn't asked. */
  async showTipsWithOkBtn(
    text: string,
    ok?: () => void,
    cancel?: () => void,
    close?: () => void,
  ): Promise<void> {
    const prefab = await platform.assets.prefab('prefabs/ui/hot/DialogLayer');
    const canvas = platform.scenes.root?.find('Canvas');
    if (!prefab || !canvas) return;
    const node = prefab.create();
    canvas.add(node);
    node.component<DialogLayer>('DialogLayer')?.showTipsWithOkBtn(text, ok, cancel, close);
  },
};
