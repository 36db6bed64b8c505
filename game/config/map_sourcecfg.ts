/** What the things that stand on the maps sound like. */
import { byName, range, wordsOf } from './rows';

/**
 * One thing on a map and its sound. Adding or dropping a name in a listing shifts the sound of
 * every name behind it.
 */
export interface SourceRow {
  /**
   * The map's number keeps things of one name apart, as in "fadianji_10001" and "fadianji_30001".
   */
  id: string;
  /**
   * A key of `whole_soundcfg`, which the tests of the tables check.
   */
  source: number;
}

/** The things of a map in the order of their sounds. Their names end in the map's number. */
const things = (map: number, source: number, names: string): SourceRow[] =>
  wordsOf(names).map((name, place) => ({ id: `${name}_${map}`, source: source + place }));

/**
 * Two rows are written out whole, because `things` would split "gangqin _20001" at its space and
 * put the map's number behind "jingbao". The listings leave their sounds free: eight names from
 * 821001 end at 821008, and 27 from 821010 end at 821036.
 */
export const map_sourcecfg: Record<string, SourceRow> = byName([
  ...things(
    10001,
    820001,
    `qidisheng zhonglou jiaotang penquan pubu chitang qingwa matou chan gezi shouyinji maotouying yaqun
    hubianxinhaodeng nongchangxinhaodeng gongchangxinhaodeng senlinxinhaodeng majiu yangjichang goushe yangjuan
    zhujuan niupeng chezhanludeng jiaotangludeng yinhuo huozi mifengwo famuchang conglin huoche gaoyadian fadianji
    zhengqiji fenshaolu chuansongdai gongchangqu nongchangqu linqu baohuqu`,
  ),
  ...things(
    20001,
    821001,
    'dianti1 dianti2 jingshenbing1 jingshenbing2 jingshenbing3 jingshenbing4 jingshenbing5 jingshenbing6',
  ),
  { id: 'gangqin _20001', source: 821009 },
  ...things(
    20001,
    821010,
    `mumen TV qiufan gou1 gou2 bayinhe shuiguan fengshan dianhua wanju1 shujia wanju2 shoutuiche daziji laoshu
    zhanglang ludeng1 ludeng2 ludeng3 ludeng4 ludeng5 ludeng6 ludeng7 xiaohaiku xiaohaixiao chuanghu1 chuanghu2`,
  ),
  { id: 'jingbao', source: 821037 },
  ...things(
    30001,
    830001,
    'zhishengji dianbao diduikong kache leida huo fadianji weixiu daodan zhishengji1 chongfenghao guangbo huojian',
  ),
  ...things(40001, 840001, 'wuzhuang shengna daodan qianting junjian qidi hai'),
  ...range(1, 10).flatMap((floor) => things(50000 + floor, 850000 + floor, 'mingdeng')),
]);
