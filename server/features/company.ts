/** The invented players keep a player company: they answer him, and now and then they begin. */
import { friendsOf } from '../accounts/circle';
import { type Person, people, personOf } from '../accounts/people';
import { MessageKind, meme, worldChannel } from '../accounts/talks';
import type { Feature } from '../feature';
import type { Player } from '../player';
import { whistle } from '../voice/whistle';
import { say } from './chat';
import { apply, isBlocked } from './friends';

const answerSeconds = 2;
const awake = people.filter(({ isOnline }) => isOnline);

/** The computer players who fit a doing take turns at it. No doing draws chance, so none changes anybody's luck. */
const doings: ((player: Player, turn: number) => void)[] = [greetWorld, greetHim, greetWorld, askToBeFriends];

export const company: Feature = {
  second(player) {
    answer(player);
    const { world, account } = player;
    const turn = account.onlineToday / world.settings.companyEvery;
    const isAtLeisure = world.online.has(account.login) && !world.battles.of(account);
    if (turn > 0 && Number.isInteger(turn) && isAtLeisure) doings[(turn - 1) % doings.length](player, turn);
  },
};

/** Whoever is online doesn't leave the last word to the player, and answers in kind. */
function answer({ world, account }: Player): void {
  for (const [id, messages] of Object.entries(account.talks.with)) {
    const person = personOf(Number(id));
    const last = messages.at(-1);
    if (!person?.isOnline || last?.Userid !== account.id || isBlocked(world, account.id, person.id)) continue;
    if (world.clock.seconds() - last.Timestamp < answerSeconds) continue;
    const tune = last.Type === MessageKind.voice ? whistle(world.clips, last.Cursor) : null;
    say(world, person, account.id, tune ?? meme(last.Cursor));
  }
}

function greetWorld({ world }: Player, turn: number): void {
  say(world, awake[turn % awake.length], worldChannel, meme(turn));
}

function greetHim({ world, account }: Player, turn: number): void {
  const friend = whoseTurn(turn, ({ id }) => friendsOf(account).includes(id));
  if (friend) say(world, friend, account.id, meme(turn));
}

function askToBeFriends({ world, account }: Player, turn: number): void {
  const { friends, blocked } = account.circle;
  const stranger = whoseTurn(turn, ({ id }) => !friends.includes(id) && !blocked.includes(id));
  if (stranger && account.name) apply(world, stranger.id, account.id);
}

function whoseTurn(turn: number, fits: (person: Person) => boolean): Person | undefined {
  const fitting = awake.filter(fits);
  return fitting[turn % fitting.length];
}
