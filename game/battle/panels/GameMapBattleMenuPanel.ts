/*
 * Fills the battle's menu from one reading of the player's health and place and from what the mode
 * adds. Opening it sets the actions and then shows the items, both under the same names, so that
 * each item that can be chosen has its action. What the mode doesn't offer is passed as null.
 * Choosing a mate closes the menu and sends his node out as an event.
 */
import type { Node, Point } from '../../../platform/platform';
import { inWords, type Text } from '../../framework/filledPanel';
import { sendEvent } from '../../Manager/core/event';
import { decimal } from '../../texts/joining';
import type { Values } from '../../texts/placeholders';
import { getStringByTag } from '../../texts/stringGet';
import { PanelOverBattle } from './panelOverBattle';

/** Somebody whom the player can follow. */
interface Mate {
  name: string;
  node: Node;
}

/** What a mode may add to the menu. */
export interface MenuExtras {
  /** Bosses alive. */
  monsterNumber?: number;
  /** The first two are offered. */
  mates?: readonly Mate[];
  quickExit?(): void;
}

interface BattleMenu extends MenuExtras {
  /** In per cent. */
  hp: number;
  pos: Point;
}

/** How things stood when the player asked; the battle goes on meanwhile. */
export class GameMapBattleMenuPanel extends PanelOverBattle {
  actions: Record<string, () => void> = {};

  argsPanelData({ hp, pos, monsterNumber = 0, mates = [], quickExit }: BattleMenu): void {
    const [player1, player2] = mates;
    // Two texts joined beforehand, which is why `line` gets no values for it. With 0 bosses the
    // row is left out.
    const bosses = getStringByTag('battle_boss') + getStringByTag(1400011, { num1: monsterNumber });
    this.actions = {
      player1: () => this.autoMoveToPlayer(player1),
      player2: () => this.autoMoveToPlayer(player2),
      quickExit: () => quickExit?.(),
    };
    // Places are rounded down, also below zero: 12.7 shows as 12, and -0.5 as -1.
    this.show({
      userHP: line(8510017, { num1: `${decimal(hp, 2)}%` }),
      userPos: line(8510016, { num1: `X:${Math.floor(pos.x)}`, num2: `Y:${Math.floor(pos.y)}` }),
      monsterNum: monsterNumber ? line(bosses) : null,
      player1: player1 ? line(8510018, { num1: player1.name }) : null,
      player2: player2 ? line(8510018, { num1: player2.name }) : null,
      quickExit: quickExit ? line(8510020) : null,
    });
  }

  /**
   * Needs a mate who exists, since taking `node` from undefined throws; the rows of missing mates
   * are null for that reason.
   */
  private autoMoveToPlayer({ node }: Mate): void {
    this.dismiss();
    sendEvent('autoMoveToPlayer', node);
  }
}

function line(text: Text, values?: Values) {
  return { Label1: inWords(text, values) };
}
