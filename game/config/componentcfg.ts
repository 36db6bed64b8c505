/** The parts of guns and of armour. */
import { type ArmsRow, armscfg } from './armscfg';
import { byId } from './rows';

export interface ComponentRow {
  /** Its arm's id, and its place there as one more digit. */
  id: number;
  icon: string;
  /** 1 to 5 on a gun, 6 to 9 on armour. */
  type: number;
  name: number;
  /** Stands for its arm. */
  part: number;
}

const ofGuns = ['qiangkou', 'miaojing', 'qiangtuo', 'woba', 'danjia'];
const ranges = ['yuan', 'zhong', 'jin'];
const ofArmour = ['toukui', 'xiongjia', 'xuezi', 'shoutao'];

export const componentcfg: Record<number, ComponentRow> = byId(
  Object.values(armscfg).flatMap((arm) => arm.part.filter(Boolean).map((id) => component(id, arm))),
);

function component(id: number, arm: ArmsRow): ComponentRow {
  const place = id % 10;
  const range = ranges[arm.type - 1];
  const type = range ? place : place + ofGuns.length;
  const icon = range ? `${ofGuns[place - 1]}_${range}` : ofArmour[place - 1];
  return { id, icon, type, name: 17000 + type, part: arm.id - 1000 };
}
