/** A player who has come as far as a certain stage, and stands before it. */
import { armslevelcfg } from '../../game/config/armslevelcfg';
import { Difficulty, GdStagecfg } from '../../game/config/GdStagecfg';
import { levelKey } from '../../game/config/rows';
import { type Account, countOf } from '../../server/accounts/account';
import { clearedStage } from '../../server/accounts/stages';
import { rewardsOf } from '../../server/battle/lanes/balance';
import { Counter, Kind } from '../../server/goods/goods';
import type { GameServer } from '../../server/server';
import type { GamePlayer } from '../driver/gamePlayer';
import { onPanel } from '../onPanel';

export const campaigner = 'test051';

/** The three guns and the armour with which everybody begins. */
const firstArms = [11001, 12001, 13001, 14001];

interface Options {
  difficulty?: number;
  /** Picks the enemies and their lanes. */
  seed?: number;
  /** False: he has never improved his arms. */
  upgrades?: boolean;
}

/** Begins the battle. He has cleared every stage before it once, and has never swept, shopped or trained. */
export function enterStage(id: number, options: Options = {}): Promise<GamePlayer> {
  const { difficulty = Difficulty.normal, seed, upgrades = true } = options;
  const before = (server: GameServer) => {
    const account = server.account(campaigner);
    if (!account) throw new Error('He has not entered');
    clearStagesBefore(account, id);
    if (difficulty === Difficulty.elite) account.stages[id] = clearedStage();
    if (upgrades) upgradeArms(account);
  };
  return onPanel('battleLoneHero/LoneHeroStartCGPanel', {
    account: campaigner,
    serving: { seed },
    scene: 'GameGDBattleScene',
    data: { info: GdStagecfg[id], stageDiff: difficulty },
    before,
  });
}

function clearStagesBefore(account: Account, id: number): void {
  for (const stage of Object.values(GdStagecfg).filter((stage) => stage.id < id)) {
    account.stages[stage.id] = clearedStage();
    const { first, always } = rewardsOf(stage, Difficulty.normal);
    for (const { type, id, count } of [...first, ...always]) {
      if (type === Kind.item || id === Counter.gold)
        account.held[type][id] = countOf(account, type, id) + count;
    }
  }
}

/** A level for each in turn, as long as he can pay. */
function upgradeArms(account: Account): void {
  const raise = (arm: number) => {
    const { types, ids, counts } = armslevelcfg[levelKey(arm, account.arms[arm].level)];
    const canPay = counts.every((count, at) => count > 0 && count <= countOf(account, types[at], ids[at]));
    if (!canPay) return false;
    for (const [at, count] of counts.entries()) account.held[types[at]][ids[at]] -= count;
    account.arms[arm].level += 1;
    return true;
  };
  while (firstArms.filter(raise).length > 0);
}
