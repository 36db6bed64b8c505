/** The weapons that lie about in hegemony. They bear the names of the players' own arms, but have no levels. */
import { skillId } from './ArmsSkillcfg';
import { type ArmColumns, blankArm, gunSkill, handlingSounds } from './arms/columns';
import { armscfg } from './armscfg';
import { bandOf, Range } from './ranges';
import { byId, listedNumbers } from './rows';

export interface PvpArmsRow extends ArmColumns {
  id: number;
  /** 1 to 3 guns by range, 11 armour. */
  type: number;
  name: number;
  icon: string;
  /** The picture of a gun's magazine. */
  icon1: string;
  /** Every so many kills with it are marked by its `kill_sound`; 0 for never. */
  kill_number: number;
  kill_sound: number;
}

/** Id, damage, rate, rounds, skill; the shot and the reload, as the owner and as the others hear them. */
const guns = listedNumbers(`
11001 100 110 25 0 121007 191001 180004 100007
11002 100 110 30 1 110006 190006 180005 170001
11003 130 110 30 2 110012 190012 180006 170002
11004 135 110 50 1 119001 191004 180006 170002
11005 138 110 48 1 119004 191007 180006 170002
12001  95 100 50 0 121008 191002 180004 100007
12002 102 100 50 2 110018 190018 180007 171001
12003 126 120 25 3 110024 190024 180008 171002
12004 120 100 50 2 119002 191005 180007 171001
12005 130 120 35 3 119008 191011 180008 171002
13001 130 120 20 0 121009 191003 180004 100007
13002 100 115 30 1 110030 190030 180009 172001
13003 120 110 30 3 110036 190036 180010 172002
13004 130 110 35 3 119005 191008 180010 172002
13005 126 112 40 3 119009 191012 180010 172002
`);

const bands = [bandOf(Range.long), bandOf(Range.medium), bandOf(Range.short)];

const exceptions: Record<number, Partial<PvpArmsRow>> = {
  11005: {
    characteristicid_sound: 100013,
    characteristicnameid: 2110014,
    kill_number: 10,
    kill_sound: 119007,
  },
  12005: { icon: 'arms_tf07' },
  13004: { kill_number: 10, kill_sound: 119006 },
  13005: { icon: 'arms_P76' },
};

function weapon(id: number, type: number, values: Partial<PvpArmsRow>): PvpArmsRow {
  const { name, icon, icon1 } = armscfg[id];
  return {
    id,
    type,
    name,
    icon,
    icon1,
    ...blankArm,
    kill_number: 0,
    kill_sound: 0,
    ...values,
    ...exceptions[id],
  };
}

function gun([id, hurt, rate, rounds, skill, shot, otherShot, reload, otherReload]: number[]): PvpArmsRow {
  const type = Math.floor(id / 1000) - 10;
  return weapon(id, type, {
    ...bands[type - 1],
    hurt,
    hurt_type: 1,
    rate,
    clip_capacity: rounds,
    overheat: rounds,
    cooling: 10000,
    ...gunSkill(skill, 1),
    remote_sound: shot,
    remote_other_sound: otherShot,
    change_clip_sound: reload,
    change_clip_sound1: otherReload,
    ...handlingSounds,
  });
}

export const PvpArmscfg: Record<number, PvpArmsRow> = byId([
  ...guns.map(gun),
  ...[3750, 4550, 5250].map((hp, place) =>
    weapon(14001 + place, 11, { hp, characteristicid: skillId(1, 4, 1) }),
  ),
]);
