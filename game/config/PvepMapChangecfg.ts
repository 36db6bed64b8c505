/** The phases of survival, which begins in peace, and the only one of world boss and tower floors. */
import { type PhaseRow, phase } from './field/phases';
import { byId, range } from './rows';

export type { PhaseRow };

const cellDoor = ['wallDoor20001_1'];

export const PvepMapChangecfg: Record<number, PhaseRow> = byId([
  ...range(1, 5).flatMap((difficulty) => [
    phase(10000 + 2 * difficulty - 1, 20000 + difficulty, 1000200 + difficulty, { appear_door: cellDoor }),
    phase(10000 + 2 * difficulty, 20000 + difficulty, 1000210 + difficulty, {
      time: 190,
      pvp: 1,
      remove_door: cellDoor,
      remove_sound: ['qiufan_20001'],
      play_sound: 400002,
      play_tts: 8500022,
    }),
  ]),
  phase(20000, 40001, 2000001),
  ...range(1, 1000).map((floor) => phase(30000 + floor, 50000 + floor, 5000001 + ((floor - 1) % 10))),
]);
