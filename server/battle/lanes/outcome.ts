/** What the end of a stage costs and brings. */
import { Difficulty, type StageRow } from '../../../game/config/GdStagecfg';
import type { BattlefieldRow } from '../../../game/config/PveBattlecfg';
import { countOf } from '../../accounts/account';
import { countDeed } from '../../accounts/deeds';
import { recordOf, sendStage } from '../../accounts/stages';
import { Reason, trade } from '../../goods/trade';
import type { Player } from '../../player';
import { rewardsOf } from './balance';
import { type Reward, sendEnd } from './ending';
import type { Hero } from './hero';

interface Outcome {
  isWon: boolean;
  stage: StageRow;
  difficulty: number;
  field: BattlefieldRow;
  hero: Hero;
  /** How many groups have reached the player's line. */
  breaches: number;
  ms: number;
}

/** By these the client knows the rewards that its victory screen tells. */
const [firstClear, everyClear] = [8, 9];

/** The end message comes last: the client leaves the battle on it, with what it has been told until then. */
export function settle(player: Player, outcome: Outcome): void {
  const { isWon, stage, difficulty, field, hero, breaches, ms } = outcome;
  const pay = hero.spent.map((used) => ({
    ...used,
    count: Math.min(used.count, countOf(player.account, used.type, used.id)),
  }));
  if (pay.length > 0) trade(player, { pay, reason: Reason.quiet });
  countDeed(player, 'monsterKilled', hero.kills);

  const conditions = [
    breaches <= field.condition_number2,
    hero.health * 100 >= hero.fullHealth * field.condition_number1,
  ].map((isMet) => Number(isWon && isMet));
  const stars = Number(isWon) + conditions[0] + conditions[1];
  const rewards = isWon ? reward(player, outcome, stars) : [];
  const message = {
    Result: Number(isWon),
    Stageid: stage.id,
    Normal: difficulty,
    Star: stars,
    Starstr: conditions.join(''),
    Time: ms,
    Killnum: hero.kills,
    Playerhp: hero.health,
    Bottomnum: breaches,
  };
  sendEnd(player, { message, rewards, fullHealth: hero.fullHealth });
}

function reward(player: Player, { stage, difficulty }: Outcome, stars: number): Reward[] {
  const record = recordOf(player.account, stage.id);
  const played = difficulty === Difficulty.normal ? record.normal : record.elite;
  const { first, always } = rewardsOf(stage, difficulty);
  const rewards = [{ gain: always, reason: everyClear }];
  if (played.clears === 0) rewards.unshift({ gain: first, reason: firstClear });
  for (const each of rewards) trade(player, each);
  countDeed(player, 'stageWon');
  played.clears += 1;
  played.stars = Math.max(played.stars, stars);
  player.account.stages[stage.id] = record;
  sendStage(player, stage.id);
  return rewards;
}
