/** The atlases whose frames are no icons. Their painters are fetched when a battle first needs them. */
import { range } from '../config/rows';

interface Painting {
  frames: readonly string[];
  painter(): Promise<{ paint(frame: string): string }>;
}

export const figures = [
  'own',
  'mate',
  'opponent',
  'monster',
  'lock',
  'streak',
  'flash',
  'loot',
  'death',
] as const;

export const paintings: Record<string, Painting> = {
  'image/battle/fieldPlist': { frames: figures, painter: () => import('./figures') },
  'map/backgoundPIc': {
    frames: [10001, 20001, 30001, 40001, ...range(50001, 50010)].map((map) => `bg${map}`),
    painter: () => import('./ground'),
  },
};
