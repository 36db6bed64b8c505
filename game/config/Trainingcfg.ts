/** The kinds of training. */
import { day, minute } from './numbers';
import { listed, triples } from './rows';

export interface TrainingRow {
  type: number;
  name: number;
  /** Begins the names of its pictures. */
  icon: string;
  /** Seconds that one training takes. */
  time: number;
  /** What it costs, as parallel lists. */
  types: number[];
  ids: number[];
  counts: number[];
  /** What one training adds. */
  proficiency: number;
  /** The screen names it in its texts; nothing is worked out from it. */
  value: number;
  /** What finishing it at once costs, as parallel lists. */
  types1: number[];
  ids1: number[];
  counts1: number[];
  /** Nothing reads it. */
  time1: number;
}

/** Name, picture, minutes, energy, value. */
const trainings = listed(`
2030005 tineng 90 5 60
2030006 minjie 90 5 60
2030007 zhuanzhu 180 10 60
2030047 huolijiaozhun 360 10 0
2030048 zhanshuzhuangtian 360 10 0
2030049 dandaoxietong 360 10 0
2030050 lengque 360 10 0
2030051 fuzhong 360 10 0
`);

export const Trainingcfg: Record<number, TrainingRow> = Object.fromEntries(
  trainings.map(([name, icon, minutes, energy, value], place) => [
    place + 1,
    {
      type: place + 1,
      name: Number(name),
      icon,
      time: Number(minutes) * minute,
      ...triples(`1:4x${energy}`),
      proficiency: 50,
      value: Number(value),
      ...triples('1:1x2', 'types1', 'ids1', 'counts1'),
      time1: day,
    },
  ]),
);

/** Finishing a training at once is paid for every so many seconds that it would still take, begun ones too. */
export const pricedSeconds = 10 * minute;
