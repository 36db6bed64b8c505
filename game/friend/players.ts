/** Other players as the game keeps them: an entry of a list, or a whole profile. */
import * as commonUtils from '../Manager/core/commonUtils';
import { sexNames } from '../people/sexes';
import type { FRIEND_INFO, S2C_FRIEND_INFO_RESPONSE } from '../proto/MessageIm_pb';
import { getStringByTag } from '../texts/stringGet';

/** What every screen about one player needs of him. */
export interface Somebody {
  id: number;
  name: string;
  /** In words; empty when he has told none. */
  sex: string;
  status: 'online' | 'offline';
  /** His level, which names his military title, and his tier in the hegemony. */
  millRank: number;
  pvpRank: number;
  skinId: number;
}

/** A friend, a blocked or recent player, or an applicant. */
export interface PlayerEntry extends Somebody {
  /** Local date and time. */
  loginTime: string;
  logoutTime: string;
  /** Only applications have it. */
  sendTime?: number;
}

export interface PlayerProfile extends Somebody {
  /** Seconds. */
  loginTime: number;
  logoutTime: number;
  /** The arms that he wears, with their fire power. */
  equipData: { id: number; score: number }[];
  /** How far he has come in the campaign. */
  stage_id: number;
  /** His region. */
  city: number;
  /** The message for which he was looked up. */
  reportData?: Report;
}

export type KnownPlayer = PlayerEntry | PlayerProfile;

/** A message that the player may complain of. */
export interface Report {
  /** Its channel. */
  id: number;
  content: string;
  text: string;
  userId: number;
}

const longestName = 32;

/** Whatever another player calls himself is one short line: nobody can make a voice read for minutes. */
export function plainName(name: string): string {
  return Array.from(name.replace(/\p{C}/gu, '')).slice(0, longestName).join('');
}

export function entryOf(info: FRIEND_INFO): PlayerEntry {
  return {
    ...somebodyIn(info),
    loginTime: commonUtils.dateAndTime(info.Logintime),
    logoutTime: commonUtils.dateAndTime(info.Logouttime),
  };
}

export function profileOf(info: S2C_FRIEND_INFO_RESPONSE): PlayerProfile {
  return {
    ...somebodyIn(info),
    loginTime: info.Logintime,
    logoutTime: info.Logouttime,
    equipData: info.Armslist.map(({ Tid, Score }) => ({ id: Tid, score: Score })),
    stage_id: info.StageId,
    city: info.City,
  };
}

/** A list's entry of somebody who is known either way. */
export function asEntry(player: KnownPlayer): PlayerEntry {
  if (!('equipData' in player)) return player;
  const { equipData, stage_id, city, reportData, loginTime, logoutTime, ...somebody } = player;
  return {
    ...somebody,
    loginTime: commonUtils.dateAndTime(loginTime),
    logoutTime: commonUtils.dateAndTime(logoutTime),
  };
}

function somebodyIn({ Id, Name, Sex, Status, Millrank, Pvprank, Skinid }: FRIEND_INFO): Somebody {
  const sex = sexNames[Sex];
  return {
    id: Id,
    name: plainName(Name),
    sex: sex ? getStringByTag(sex) : '',
    status: Status === 1 ? 'online' : 'offline',
    millRank: Millrank || 1,
    pvpRank: Pvprank || 1,
    skinId: Skinid,
  };
}
