/** Every prize of a pool with its chance, the rare ones first. */
import { nameOf } from '../bag/amounts';
import { Gachacfg, type GachaRow } from '../config/Gachacfg';
import { amountsIn, range } from '../config/rows';
import { touch } from '../framework/touch';
import { decimal, withUnit } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';

const linesInBlock = 14;

export class GachaTextPanel extends touch<string> {
  argsPanelData(poolId: number): void {
    const lines = showProbability(Gachacfg[poolId]);
    const starts = range(0, Math.ceil(lines.length / linesInBlock) - 1).map((block) => block * linesInBlock);
    const blocks = starts.map((start) => lines.slice(start, start + linesInBlock).join(''));
    this.showRows(blocks, (block) => block);
  }

  back = 'gacha/GachaMainPanel';
}

function showProbability(pool: GachaRow): string[] {
  const prizes = [
    ...amountsIn(pool.pools2types, pool.pools2ids, pool.pools2counts),
    ...amountsIn(pool.pools1types, pool.pools1ids, pool.pools1counts),
  ];
  const chances = [...pool.showprobability2, ...pool.showprobability1];
  return prizes.map((prize, place) => {
    const chance = getStringByTag(2140010) + decimal(cutToTwoDecimals(chances[place]));
    return `${nameOf(prize)} ${withUnit(prize.count, 2128006)}${chance}%\n`;
  });
}

/** Hundredths of a per cent as per cent. No chance is told higher than it is. */
function cutToTwoDecimals(hundredths: number): number {
  return Math.trunc(hundredths) / 100;
}
