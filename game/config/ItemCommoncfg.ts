/** Common items: materials, tickets and samples. */
import { byId, listed } from './rows';

/** What the tables of all kinds of item have. */
export interface ItemRow {
  id: number;
  /** Text tags: what it is called, and what it is for. */
  name: number;
  des: number;
  /** Lists of held items go by this, then by id. */
  order: number;
  /** From 1 to 5; nothing shows it. */
  quality: number;
}

interface ItemCommonRow extends ItemRow {
  icon: string;
  /** The lists that show it: 1 the bag, 2 the arsenal's materials, 0 none. */
  showType: number[];
  canSell: 0 | 1;
  sellTypes: number[];
  sellIds: number[];
  sellCounts: number[];
  /** Server seconds; 0 means that it stays. */
  endTime: number;
}

/** First id and first name of a group, the lists that show it, and the pictures in the order of the ids. */
const groups = `
200001 12000001 1 qiangkouyuan miaojingyuan qiangtuoyuan wobayuan danjiayuan qiangkouzhong miaojingzhong qiangtuozhong wobazhong danjiazhong qiangkoujin miaojingjin qiangtuojin wobajin danjiajin toukui xiongjia junxun shoutao
201001 12001001 1 z3 apx96 awb98 arms_Y931
202001 12002001 1 y3 tx02 tf07 arms_Y932
203001 12003001 1 x3 p350 p190
204001 12004001 1 xunlianfu tiexue youying
205001 12005001 1,2 dajiyinxin anquanbiezhen jinshuwaike baozhafen baozhawendingji chuanganqi zhiliudianji wuxiandian shexiangshebei dianziyuanjian xiyoujinshu huaxuewuzhi yaoping caoyao bengdai fusheyaoji jieduyaoji zhenguan
205019 12005019 0 zidan
206001 12005020 1 choujiang1 choujiang2 gaiid ruchangquan jiaomiequan hujiaoji xueqinga xueqingb xueqingc xueqingx xueqingy xueqingz mibaoquan
`;

export const ItemCommoncfg: Record<number, ItemCommonRow> = byId(
  listed(groups).flatMap(([first, firstName, lists, ...pictures]) =>
    pictures.map((picture, place): ItemCommonRow => {
      const name = Number(firstName) + place;
      return {
        id: Number(first) + place,
        name,
        des: 108000000 + name,
        icon: picture.startsWith('arms_') ? picture : `item_${picture}`,
        order: 1,
        quality: 2,
        showType: lists.split(',').map(Number),
        canSell: 0,
        sellTypes: [0],
        sellIds: [0],
        sellCounts: [0],
        endTime: 0,
      };
    }),
  ),
);

// The sweep ticket comes first in the bag; whoever carries a radio hears of it on the battlefield only.
ItemCommoncfg[206005].order = 0;
ItemCommoncfg[206006].showType = [0];

// What levels up an arm: the first of each class is common, the others are rare.
for (const { id } of Object.values(ItemCommoncfg)) {
  if (id > 201000 && id < 205000) ItemCommoncfg[id].quality = id % 1000 === 1 ? 1 : 3;
}
