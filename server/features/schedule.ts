/** The hours in which activities are open: all day, but for twenty minutes around midnight. */
import { minute } from '../../game/config/numbers';
import { S2C_OPEN_SCHEDULE_RESPONSE } from '../../game/proto/MessageActivity_pb';
import type { Feature } from '../feature';
import type { Player } from '../player';
import type { World } from '../world';

const activities = { hegemony: 1, worldBoss: 3 };

interface Hours {
  starttime: number;
  endtime: number;
}

const tenMinutes = 10 * minute;

/** A client adds what it is told to what it knows, so it always knows of today and tomorrow. */
export const schedule: Feature = {
  entry: (player) => sendHours(player, [...today(player.world), hoursOf(player.world, 1)]),
  day: (player) => sendHours(player, [hoursOf(player.world, 1)]),
};

export function isOpen(world: World): boolean {
  const now = world.clock.seconds();
  return today(world).some(({ starttime, endtime }) => starttime < now && now < endtime);
}

/** A client that has been told of today's hours never forgets them: it learns of a closing only by a refusal. */
export function setHours(world: World, hours: 'open' | 'closed'): void {
  world.lobbies.hours = hours;
  for (const player of world.online.values()) sendHours(player, today(world));
}

function today(world: World): Hours[] {
  const usual = hoursOf(world, 0);
  const always = { starttime: usual.starttime - 2 * tenMinutes, endtime: usual.endtime + 2 * tenMinutes };
  return { usual: [usual], open: [always], closed: [] }[world.lobbies.hours];
}

function hoursOf({ clock }: World, daysAhead: number): Hours {
  return {
    starttime: clock.midnight(daysAhead) + tenMinutes,
    endtime: clock.midnight(daysAhead + 1) - tenMinutes,
  };
}

function sendHours(player: Player, hours: Hours[]): void {
  const list = Object.values(activities).flatMap((type) => hours.map((times) => ({ type, ...times })));
  player.send(S2C_OPEN_SCHEDULE_RESPONSE, { list });
}
