import type { Feature } from '../feature';
import { arms } from './arms';
import { arsenal } from './arsenal';
import { campaign } from './campaign';
import { cards } from './cards';
import { chat } from './chat';
import { company } from './company';
import { draws } from './draws';
import { field } from './field';
import { friends } from './friends';
import { gifts } from './gifts';
import { heartbeat } from './heartbeat';
import { invite } from './invite';
import { items } from './items';
import { level } from './level';
import { mail } from './mail';
import { match } from './match';
import { party } from './party';
import { prizes } from './prizes';
import { rank } from './rank';
import { recharge } from './recharge';
import { role } from './role';
import { schedule } from './schedule';
import { season } from './season';
import { shop } from './shop';
import { tasks } from './tasks';
import { tower } from './tower';
import { training } from './training';
import { voice } from './voice';
import { wheel } from './wheel';

/**
 * In the order in which they greet a client. Achievements come before the level, the stages and the tower,
 * which all feed achievements that exist only then.
 */
export const features: Feature[] = [
  heartbeat,
  role,
  items,
  arms,
  arsenal,
  training,
  cards,
  tasks,
  level,
  campaign,
  tower,
  schedule,
  season,
  prizes,
  match,
  field,
  party,
  friends,
  gifts,
  chat,
  voice,
  company,
  shop,
  recharge,
  draws,
  wheel,
  rank,
  mail,
  invite,
];
