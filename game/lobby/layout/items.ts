/** Items that the lobbies and the results of several battles have. */
import type { NodeData } from '../../../platform/platform';
import type { Item } from '../../framework/layout/item';
import { card, figures, line, places, sheet, unseen } from './parts';

// Lobbies

/** The player's fire power and what the battle is about, and below them whatever else it has to say. */
export function rule(foot: NodeData[] = []): Item {
  return card('rule', (box) => {
    const width = box.width - 60;
    const top = box.height / 2;
    return [
      sheet(box),
      line('Label1', { y: top - 45, width, height: 50 }, { size: 36, tone: 'accent' }),
      line('Label3', { y: top - 120, width, height: 90 }),
      ...foot,
    ];
  });
}

/** The same with the tickets that he holds: their name, then their number. */
export const ruleWithTickets = rule([
  ...places(1, -445, -85),
  line('Label4', { x: -285, y: -88, width: 230 }, { tone: 'quiet' }),
  line('Label2', { x: -110, y: -88, width: 100 }),
]);

export const prizes = card('reward', (box) => [
  sheet(box),
  line('Label0', { x: -195, y: 28, width: 560 }),
  unseen('Label1'),
  line('names', { x: -195, y: -20, width: 560, height: 60 }, { size: 22, tone: 'quiet' }),
  ...places(4, 160, -6),
]);

export const boards: Item = { name: 'demo15', icon: 'podium' };
export const loadout: Item = { name: 'demo16', icon: 'winchester-rifle' };
export const rules: Item = { name: 'demo18', icon: 'scroll-unfurled' };

/** The way into the battle, with what is left of the entries below it. */
export function start(name: string): Item {
  return { name, icon: 'crossed-swords', labels: ['Label1', 'Label2'] };
}

/** The same for a battle that keeps hours, which take a second line. */
export function startInHours(name: string): Item {
  const entries = line(
    'Label2',
    { x: 240, width: 480, height: 80 },
    { size: 26, align: 'right', tone: 'quiet' },
  );
  return { ...start(name), labels: ['Label1'], parts: () => [entries] };
}

// Results

export function outcome(icon: Item['icon']): Item {
  return { name: 'demo13', icon, plain: true };
}

export function report(count: number): Item {
  return card('demo14', (box) => [sheet(box), ...figures(count, box.width)]);
}

export const rewards = card('demo12', (box) => [
  sheet(box),
  { ...line('string1', { y: 52, width: box.width - 60 }), children: places(10, -432, -72, 96) },
  unseen('Label3'),
]);

export const pointsLog: Item = { name: 'demo15', icon: 'checklist' };
