/**
 * The land on which battles are fought. It is laid out for the ear: neighbouring regions differ underfoot, every
 * place that a player can be led to has something that sounds beside it, and no gap is narrower than two tiles.
 */
import { type Area, drawn, type FieldMap, type Plan, standing } from './field/plan';
import { byId, range } from './rows';

export { type Area, type Box, type FieldMap, tileSize } from './field/plan';

/** A walled square with a gate on each side, and farm, factory, lake and forest around it. */
const village: Plan = {
  size: [41, 33],
  walls: `
    12,8,6,1 23,8,6,1 12,24,6,1 23,24,6,1 12,9,1,5 12,19,1,5 28,9,1,5 28,19,1,5
    19,18,3,2 3,11,6,3 32,11,6,3 3,20,4,2 33,20,5,2`,
  areas: `
    nongchang tudi     0,0,20,16
    gongchang malu     20,0,21,16
    shui      nidi     0,16,20,17
    senlin    caodi    20,16,21,17
    zhongxin  zhuandi  12,8,17,17`,
  emitters: standing(
    10001,
    `penquan@20,13 baohuqu@20,17 jiaotang@20,21 zhonglou@26,10 gezi@14,10 shouyinji@14,22 jiaotangludeng@26,22
    nongchangxinhaodeng@6,7 majiu@2,2 yangjichang@8,2 goushe@14,2 yangjuan@18,5 zhujuan@2,9 niupeng@10,14
    nongchangqu@11,6
    gongchangxinhaodeng@36,7 qidisheng@38,2 chezhanludeng@33,2 huoche@28,2 gaoyadian@23,2 fadianji@25,6
    zhengqiji@31,6 fenshaolu@39,10 chuansongdai@30,11 gongchangqu@35,15
    hubianxinhaodeng@6,26 pubu@2,30 chitang@10,29 qingwa@15,27 matou@2,23 yaqun@9,18
    senlinxinhaodeng@36,26 chan@24,27 maotouying@38,30 yinhuo@31,29 huozi@39,18 mifengwo@26,31 famuchang@34,19
    conglin@31,23 linqu@39,23`,
  ),
};

/** Two long wards with halls between them, and a locked cell. A lamp hums in each doorway. */
const hospital: Plan = {
  size: [41, 49],
  walls: `
    13,1,1,10 13,14,1,13 13,30,1,18 27,1,1,10 27,14,1,13 27,30,1,18 14,13,4,1 23,13,4,1 14,26,4,1 23,26,4,1
    17,33,7,1 17,39,7,1 17,34,1,5 23,34,1,1 23,38,1,1`,
  doors: { wallDoor20001_1: '23,35,1,3' },
  areas: `
    xibingfang   mudiban    0,0,14,49
    dongbingfang Carpet     27,0,14,49
    menzhen      dalishilu  14,0,13,26
    qingjie      shitoudi   14,26,13,23
    jinbishi     jinshudi   17,33,7,7`,
  emitters: {
    ...standing(
      20001,
      `ludeng1@13,12 ludeng2@27,12 ludeng3@13,28 ludeng4@27,28 ludeng5@20,13 ludeng6@20,26 ludeng7@25,36
      dianti1@16,2 dianti2@24,2 dianhua@20,7 daziji@20,18 fengshan@16,22
      shoutuiche@20,31 qiufan@20,36 shuiguan@20,43 laoshu@15,46 zhanglang@25,46
      bayinhe@6,5 wanju1@2,11 xiaohaiku@8,16 jingshenbing1@2,19 TV@6,24 jingshenbing2@3,32 wanju2@9,36
      jingshenbing3@3,40 gou1@8,45 chuanghu1@1,46
      xiaohaixiao@38,11 jingshenbing4@32,16 shujia@34,24 jingshenbing5@38,30 mumen@31,35 jingshenbing6@37,39
      gou2@32,45 chuanghu2@39,46`,
    ),
    'gangqin _20001': '34,5',
    jingbao: '24,22',
  },
};

/** A middle with one gate each to the west, the south and the east. Something loud stands at every gate. */
const base: Plan = {
  size: [59, 42],
  walls: `
    12,1,1,18 12,23,1,18 47,1,1,18 47,23,1,18 13,27,15,1 32,27,15,1
    21,15,5,2 36,9,4,4 5,13,4,3 51,13,4,3 22,32,4,3 36,31,4,3`,
  doors: { wallDoor30001_1: '12,19,1,4', wallDoor30001_2: '28,27,4,1', wallDoor30001_3: '47,19,1,4' },
  areas: `
    juezhanzhidi    shitoudi  0,0,59,42
    houqinzhongxin  malu      0,0,12,42
    fashejidi       jinshudi  48,0,11,42
    zhandouqianxian nidi      13,28,34,14`,
  // They stand by their sounds: "huo" hums like a generator, and "fadianji" is the fire.
  emitters: standing(
    30001,
    `weixiu@7,6 huo@6,35 kache@9,21 daodan@50,7 huojian@51,35 leida@52,21
    dianbao@17,11 zhishengji1@30,6 zhishengji@30,20 guangbo@44,21
    fadianji@17,31 diduikong@30,35 chongfenghao@30,26`,
  ),
};

/** Four decks around a walled one in the middle. */
const harbour: Plan = {
  size: [87, 73],
  walls: `
    34,28,7,1 46,28,7,1 34,44,7,1 46,44,7,1 34,29,1,5 34,39,1,5 52,29,1,5 52,39,1,5
    9,28,14,3 64,28,14,3 9,43,14,3 64,43,14,3 42,8,3,12 42,54,3,12`,
  areas: `
    greed1 Concrete 0,0,43,36
    greed2 Dirt     43,0,44,36
    greed3 Stone    0,36,43,37
    greed5 Wood     43,36,44,37
    greed6 Metal    34,28,19,17`,
  emitters: standing(
    40001,
    'wuzhuang@18,15 daodan@67,15 qianting@18,57 junjian@67,57 shengna@43,36 qidi@43,26 hai@43,47',
  ),
};

/** Two rooms, a safe one and a dangerous one, and a lamp in the gap between them. The floors turn clockwise. */
function towerFloor(id: number): Plan {
  const turn = (id - 50001) % 4;
  const rooms = ['anquanqu Carpet', 'weixianqu Metal'];
  const [first, second] = turn === 0 || turn === 3 ? rooms : rooms.reverse();
  return turn % 2 === 0
    ? {
        size: [8, 15],
        walls: '1,7,2,1 5,7,2,1',
        areas: `${first} 0,0,8,7\n${second} 0,7,8,8`,
        emitters: standing(id, 'mingdeng@3.5,7'),
      }
    : {
        size: [13, 9],
        walls: '6,1,1,2 6,6,1,2',
        areas: `${first} 0,0,6,9\n${second} 6,0,7,9`,
        emitters: standing(id, 'mingdeng@6,4'),
      };
}

/** By the number that a row of `map_picAndWallcfg` has in `maptest`. */
export const fieldMaps: Record<number, FieldMap> = byId([
  drawn(10001, village),
  drawn(20001, hospital),
  drawn(30001, base),
  drawn(40001, harbour),
  ...range(50001, 50010).map((id) => drawn(id, towerFloor(id))),
]);

/** The area under a point; none outside the map. A line between two tiles belongs to the lower and the right one. */
export function areaAt({ areas }: FieldMap, x: number, y: number): Area | undefined {
  const holds = ({ box }: Area) =>
    x >= box.x && x < box.x + box.width && y > box.y && y <= box.y + box.height;
  return areas.filter(holds).at(-1);
}
