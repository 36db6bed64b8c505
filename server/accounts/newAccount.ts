/** What a new account begins with. */
import { basicArms } from '../../game/config/armscfg';
import { guidecfg } from '../../game/config/guidecfg';
import { day } from '../../game/config/numbers';
import { range } from '../../game/config/rows';
import { Ladder } from '../../game/config/TaskAchievecfg';
import { Counter, goods, Kind } from '../goods/goods';
import type { World } from '../world';
import { type Account, energyCap, renewDay } from './account';
import { emptyCircle, livelyCircle } from './circle';
import { newArm } from './loadout';
import { faultOfName } from './names';
import { newSeasons } from './seasons';
import { clearedStage } from './stages';
import { livelyTalks, noTalks } from './talks';

/** Fresh: nothing done yet. Played: every screen has something to show. */
export type Preset = 'fresh' | 'played';

/**
 * Each entry reads type:id, then x and the count. newAccount sets these counts rather than adding
 * them up, so of an entry listed twice only the last would hold.
 */
const holdings = `
1:1x2000 1:3x200000 1:7x12 1:13x250
3:11001x1 3:12001x1 3:13001x1 3:14001x1 3:15001x10 3:15003x10 3:16001x10 3:11004x1
2:201001x200 2:202001x200 2:203001x200 2:204001x200
2:206001x5 2:206002x5 2:206003x1 2:206004x3 2:206005x10 2:206013x2
4:300001x2 4:300002x2 4:300003x2 5:400001x1 6:500001x5 9:101x10 9:102x5
`;
/**
 * An id has an effect here only if the holdings contain that arm too, because newAccount makes
 * arms only from goods.
 */
const worn = [...basicArms, 15001, 16001];
/**
 * Stage 1000101 has to stay among them: newAccount writes an elite record into it for a played
 * account.
 */
const clearedStages = [...range(1000101, 1000106), ...range(1000201, 1000205)];
/** An achievement and a task whose rewards wait: a first message in the chat, and a training today. */
const firstMessage = 22;
const startedTraining = 401;
/** The recipe of what is ready to be collected in the arsenal. */
const grenades = 1;

/** Testers' accounts "test051" to "test100" are fresh, the last ten of them without a role. */
export function presetOf(login: string): Preset {
  // Any login that isn't a tester's counts as 0 and so is played: "test050" is played, "test051"
  // fresh, "test101" played again.
  return testerNumber(login) > 50 ? 'fresh' : 'played';
}

/**
 * 0 stands for no tester: "test007" gives 7, but "test7" and "test250" give 0.
 */
function testerNumber(login: string): number {
  const number = Number(login.match(/^test(\d{3})$/)?.[1] ?? 0);
  return number <= 100 ? number : 0;
}

/**
 * Invented players have ids from 20001 on, so there is room for 10000 accounts before the two
 * would meet.
 */
const firstId = 10001;

/** Makes an account, or makes it anew. */
export function newAccount(world: World, login: string, preset: Preset): Account {
  const { accounts, clock } = world;
  // Read before the deletion, which would lose the old id and change the size. With three accounts
  // a new login gets 10004, while a remade one keeps its id, by which other players' lists know
  // it.
  const id = accounts.get(login)?.id ?? firstId + accounts.size;
  // The old account has to be gone before faultOfName runs below, or its own name would count as
  // taken and the new one would get no role.
  accounts.delete(login);
  const now = clock.seconds();
  const played = preset === 'played';
  const account: Account = {
    login,
    id,
    name: '',
    sex: 0,
    region: 0,
    renamed: 0,
    moved: 0,
    guides: played ? Object.keys(guidecfg).map(Number) : [],
    held: { [Kind.counter]: {} },
    spentMedals: {},
    energyAt: now,
    arms: {},
    wornPieces: [],
    production: played ? { recipe: grenades, count: 3, ends: now } : null,
    training: { values: { 1: 50 }, running: null, tracks: {} },
    stages: played ? Object.fromEntries(clearedStages.map((stage) => [stage, clearedStage()])) : {},
    achievements: played ? { [firstMessage]: 1 } : {},
    tallies: { [Ladder.days]: 1 },
    claimed: { achievements: [], tasks: [], invitations: [] },
    mails: [
      {
        id: 1,
        title: 'welcome_mailTitle',
        content: 'welcome_mailText',
        sent: now,
        expires: now + 30 * day,
        read: 0,
        taken: 0,
        items: goods('1:3x5000 2:201001x20 4:300001x1'),
      },
      {
        id: 2,
        title: 'supplies_mailTitle',
        content: 'supplies_mailText',
        sent: now - day,
        expires: now + 29 * day,
        read: now - day,
        taken: now - day,
        items: goods('2:206005x5'),
      },
    ],
    circle: played ? livelyCircle(now) : emptyCircle(now),
    talks: played ? livelyTalks(now) : noTalks(),
    tower: { floor: played ? 3 : 1, claimed: [] },
    seasons: newSeasons(clock, played),
    bestRaidToday: 0,
    cards: { month: { until: 0, gift: 0 }, week: { until: 0, gift: 0 } },
    purchases: { common: {}, timer: {}, points: {} },
    mystery: { refreshes: 0, bought: [] },
    wheels: {},
    points: 500,
    orders: {},
    invited: {},
    day: 0,
    onlineToday: 0,
    tasks: {},
  };
  for (const { type, id: thing, count } of [...goods(holdings), ...supplies()]) {
    // Only the counters have a table from the start; every other kind gets one with its first
    // good.
    account.held[type] ??= {};
    account.held[type][thing] = count;
    // An arm needs this record beside its count, since ownedArms passes over arms without one.
    if (type === Kind.arm) account.arms[thing] = newArm(thing, worn.includes(thing));
  }
  account.held[Kind.counter][Counter.energy] = energyCap(account);
  // Logins that aren't testers' pass as 0, but a login such as "Mira", which an invented player
  // bears, stays without a name and so without a role.
  if (testerNumber(login) <= 90 && !faultOfName(world, login)) {
    Object.assign(account, { name: login, sex: 1, region: 1 });
  }
  // On the boards this stage is now worth 3 + 2 * 3 = 9 stars, the other cleared ones 3 each.
  if (played) account.stages[1000101].elite = { clears: 1, stars: 3 };
  renewDay(account, clock.midnight());
  // Written directly, as countDeed needs a connected player to send the news to.
  if (played) account.tasks[startedTraining] = 1;
  accounts.set(login, account);
  return account;
}

/** All materials for components and for the arsenal. */
function supplies() {
  // The same two ranges of ids from which openPackage draws its materials.
  return [
    ...range(200001, 200019).map((id) => ({ type: Kind.item, id, count: 200 })),
    ...range(205001, 205018).map((id) => ({ type: Kind.item, id, count: 20 })),
  ];
}
