/** What the regions of the maps are called. */
import { byName, wordsOf } from './rows';

export interface RegionRow {
  id: string;
  name: number;
}

/** A line a map, in the order of their tags. */
const regions = wordsOf(`
zhongxin nongchang gongchang shui senlin
menzhen qingjie xibingfang dongbingfang jinbishi
houqinzhongxin fashejidi zhandouqianxian juezhanzhidi
greed1 greed2 greed3 greed5 greed6
anquanqu weixianqu qweixianqu
`);

export const map_regioncfg: Record<string, RegionRow> = byName(
  regions.map((id, place) => ({ id, name: 8530001 + place })),
);
