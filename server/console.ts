/** Commands for whoever tests: they move time, make trouble and hand out things. */
import { GdStagecfg } from '../game/config/GdStagecfg';
import { ErrorCode } from '../game/proto/MessageError_pb';
import type { Account } from './accounts/account';
import { newAccount, type Preset } from './accounts/newAccount';
import { clearedStage, sendStage } from './accounts/stages';
import { Room } from './battle/room/Room';
import { startBoss, startHegemony, startRaid, startSurvival, startTower } from './battle/start';
import { lastSecond } from './clock';
import { largestNumber } from './connections/messages';
import type { Sessions } from './connections/sessions';
import { addCard, type CardKind } from './features/cards';
import { setInvited } from './features/invite';
import { sendMail } from './features/mail';
import { inviteFromComputer } from './features/party';
import { pay } from './features/recharge';
import { setHours } from './features/schedule';
import { moveTo } from './features/tower';
import { gold } from './goods/goods';
import { handOut } from './goods/handOut';
import { bossParty, raidParty } from './lobby/partyKinds';
import { type Player, reach } from './player';
import type { World } from './world';

/** Says what went wrong, if anything did. */
type Run = (words: string[], world: World, sessions: Sessions) => string | undefined;

/**
 * The usage text does two jobs: help prints it, and patternOf turns it into the pattern that the
 * typed words have to match. Changing it changes what a command accepts, so the words that run
 * takes apart must keep the same order.
 */
interface Command {
  /** Words in capitals stand for numbers, but for those in `texts`; what is in brackets may be left out. */
  usage: string;
  does: string;
  run: Run;
}

const say = (usage: string, does: string, run: Run): Command => ({ usage, does, run });

/** A command for one player, who may be offline. */
const tell = (
  usage: string,
  does: string,
  run: (player: Player, words: string[]) => string | undefined,
): Command => ({
  usage: `NAME ${usage}`,
  does,
  // The login is taken off here, so the inner function counts its words from the one behind it: of
  // "mute test001 60" it gets just "60". A login without an account ends here, before reach is
  // called.
  run([login, ...words], world) {
    const account = world.accounts.get(login);
    if (!account) return `Nobody has entered as "${login ?? ''}" yet.`;
    return run(reach(world, account), words);
  },
});

const commands: Record<string, Command> = {
  clock: say('+SECONDS|=SECONDS', "moves or sets the world's time", ([time], { clock }) => {
    // The sign decides where counting starts, and slice(1) cuts it off. With the clock at second
    // 1000, "+60" gives 1060 and "=60" gives 60; "+0" leaves the time where it is.
    const second = (time.startsWith('+') ? clock.now() / 1000 : 0) + Number(time.slice(1));
    if (second > lastSecond) return `That is too late: the world's time ends at ${lastSecond}, late in 2037.`;
    clock.set(second);
  }),
  speed: say('TIMES', "lets the world's time pass faster", ([times], { clock }) => {
    clock.speed = Number(times);
  }),
  refuse: say('on|off', 'refuses new connections', ([state], _world, sessions) => {
    sessions.refusing = state === 'on';
  }),
  silent: say('ID', 'leaves a request unanswered, or answers it again', ([id], _world, { unanswered }) => {
    // Works as a switch: delete returns false when the ID wasn't in the set, and just then it is
    // added. Giving the same ID twice restores the first state.
    if (!unanswered.delete(Number(id))) unanswered.add(Number(id));
  }),
  window: say('open|closed', 'opens or closes hegemony and world boss', ([hours], world) => {
    setHours(world, hours as 'open' | 'closed');
  }),
  pay: say('ORDER', 'pays an order', ([order], world) => (pay(world, order) ? undefined : 'No such order.')),

  drop: tell('', 'cuts the connection', ({ link }) => {
    link.close();
  }),
  error: tell('CODE [PARAMETERS]', 'sends an error', (player, [code, ...parameters]) => {
    player.refuse(Number(code) as ErrorCode, ...parameters);
  }),
  ban: tell('[SECONDS] [REASON]', 'says that he is banned', (player, [seconds = '3600', ...reason]) => {
    const now = player.world.clock.seconds();
    const why = reason.join(' ') || insult;
    // Sends the start, the end and the reason in this order. At second 1000, "ban test001 60 bad
    // words" sends 1000, 1060 and "bad words"; with the name alone the end is 4600 and the reason
    // is the tag in insult.
    player.refuse(ErrorCode.ERROR_FORBIDDEN, now, now + Number(seconds), why);
  }),
  mute: tell('[SECONDS]', 'says that he is muted', (player, [seconds = '3600']) => {
    player.refuse(ErrorCode.ERROR_MUTE, player.world.clock.seconds() + Number(seconds));
  }),
  give: tell('KIND ID COUNT', 'gives him something', (player, [kind, id, count]) =>
    handOut(player, Number(kind), Number(id), Number(count)),
  ),
  mail: tell('[TEXT]', 'sends a mail with a little gold', (player, text) => {
    const title = text.join(' ') || 'News';
    sendMail(player, title, title, [gold(1000)]);
  }),
  card: tell('week|month DAYS', 'lets a card run longer', (player, [kind, days]) => {
    addCard(player, kind as CardKind, Number(days));
  }),
  stage: tell('ID', 'clears a stage with three stars', (player, [id]) => {
    // Checked before the stage is written, so that the account holds no record for a stage that
    // the table doesn't know.
    if (!(Number(id) in GdStagecfg)) return `There is no stage ${id}.`;
    player.account.stages[Number(id)] = clearedStage();
    sendStage(player, Number(id));
  }),
  battle: say(
    'raid|survival|tower|boss|hegemony NAMES',
    'starts a battle for them, free of charge',
    ([mode, ...logins], world) => {
      // An unknown login adds nothing to the list, so a list shorter than the names typed means
      // that somebody is missing. Both this and the check for running battles cover the whole
      // group before anything starts, so no battle begins for just a part of it.
      const accounts = logins.flatMap((login) => world.accounts.get(login) ?? []);
      if (accounts.length < logins.length) return 'Not all of them have entered yet.';
      if (accounts.some((account) => world.battles.of(account))) return 'Somebody is in a battle already.';
      // The mode needs no check here: the usage pattern lets through just the five names that are
      // keys of starts.
      starts[mode](world, accounts);
    },
  ),
  bots: tell(
    'passive|active',
    'stops the computer players of his battle, or lets them go on',
    (player, [mood]) => {
      const battle = player.world.battles.of(player.account);
      // In a battle that isn't a Room, or without a battle, nothing changes, and the answer is
      // still "Done."
      if (battle instanceof Room) battle.areBotsPassive = mood === 'passive';
    },
  ),
  floor: tell('FLOOR', 'puts him on a floor of the tower', (player, [floor]) => {
    moveTo(player, Number(floor));
  }),
  invite: tell('[raid|boss]', 'has a computer player invite him', (player, [battle]) => {
    // The word may be left out, and then it is a raid, since just "boss" chooses the other party.
    inviteFromComputer(player, battle === 'boss' ? bossParty : raidParty);
  }),
  end: tell('win|lose', 'ends the battle in which he is', (player, [outcome]) => {
    player.world.battles.of(player.account)?.decide(player, outcome === 'win');
  }),
  invited: tell('COUNT', 'says how many have followed his invitation', (player, [count]) => {
    setInvited(player, Number(count));
  }),
  reset: tell('fresh|played', 'begins the account anew; he has to enter again', (player, [preset]) => {
    // The order matters: battles are looked up by the account, so the running one is lost and left
    // while the player still has his old account. Then the new account is made, and the link is
    // closed last.
    player.world.battles.of(player.account)?.decide(player, false);
    player.world.battles.leave(player.account);
    newAccount(player.world, player.account.login, preset as Preset);
    player.link.close();
  }),
};

const starts: Record<string, (world: World, accounts: Account[]) => void> = {
  raid: startRaid,
  boss: startBoss,
  hegemony: startHegemony,
  // Survival and the tower start a battle of its own for each account, while the other three modes
  // take the whole list at once.
  survival(world, accounts) {
    for (const account of accounts) startSurvival(world, account);
  },
  tower(world, accounts) {
    for (const account of accounts) startTower(world, account, 1);
  },
};

/** The text tag of the first reason for a ban. */
const insult = '2200001';

export function runCommand(line: string, world: World, sessions: Sessions): string {
  // Any run of spaces separates words. An empty line gives the name "", which is answered like an
  // unknown command.
  const [name, ...words] = line.trim().split(/\s+/);
  if (name === 'help') return help();
  // A plain lookup would also find what objects inherit, such as "toString", and treat it as a
  // command.
  if (!Object.hasOwn(commands, name)) return `There is no "${name}"; "help" lists all commands.`;
  const { usage, run } = commands[name];
  // The words are joined by single spaces, as the pattern expects. A failed match answers with the
  // usage, so run sees just words that fit it.
  const numbers = patternOf(usage).exec(words.join(' '))?.slice(1);
  if (!numbers) return `${name} ${usage}`;
  // A number left out, or the alternative not taken in "+SECONDS|=SECONDS", is captured as
  // undefined. That becomes NaN, which is not larger than anything, so it passes.
  if (numbers.some((one) => Number(one) > largestNumber))
    return `No number may be larger than ${largestNumber}.`;
  return run(words, world, sessions) ?? 'Done.';
}

const texts: Record<string, string> = {
  NAME: '\\S+',
  NAMES: '.+',
  ORDER: '\\S+',
  TEXT: '.+',
  REASON: '.+',
  PARAMETERS: '.+',
};
/**
 * Digits alone: a sign or a decimal point fails the pattern, and so the commands can call Number
 * on such a word without a check.
 */
const number = '(\\d+)';

/** "NAME [SECONDS]" takes a word and, if there is more, a number. Only the numbers are captured. */
function patternOf(usage: string): RegExp {
  // Commands made by tell with an empty usage end in a space. Without the trim, the split would
  // give an empty last word, and the pattern would demand a space at the end.
  const words = usage
    .trim()
    .split(' ')
    .map((word) => {
      // The plus is escaped before the capitals are replaced, because the inserted patterns
      // contain a plus of their own that must keep its meaning.
      const form = word
        .replace(/[[\]]/g, '')
        .replace('+', '\\+')
        .replace(/[A-Z]+/g, (what) => texts[what] ?? number);
      // Each word brings the space before it, so a word left out takes its space along. "NAME
      // [SECONDS]" becomes "^(?:\S+)(?: (?:(\d+)))?$" once the leading space is trimmed.
      return word.startsWith('[') ? `(?: (?:${form}))?` : ` (?:${form})`;
    });
  return new RegExp(`^${words.join('').trimStart()}$`);
}

function help(): string {
  // Descriptions line up in one column as long as name and usage fit into 34 characters; a longer
  // one, such as that of battle, pushes its description to the right.
  return Object.entries(commands)
    .map(([name, { usage, does }]) => `${`${name} ${usage}`.trim().padEnd(34)} ${does}`)
    .join('\n');
}
