/**
 * Every picture of the game, by atlas: the frame's name, then the icon from which it is drawn. "#7" behind an icon
 * writes a number below it, "+padlock" lays another icon over it. Before the colon stand the colour and the rim's.
 */
import { icons } from './icons.generated';

// Guns and their parts keep the colour of their class everywhere.
const long = 'blue';
/**
 * These must be keys of colours in drawing.ts: a name missing there would be written into the SVG
 * as undefined.
 */
const medium = 'green';
const short = 'orange';
const armour = 'violet';

/**
 * Two atlases share this text, so a change shows in both armsPlist and droparmPlist. For
 * "blue+gold: arms_Y931 bolter-gun" the drawing is filled blue and gets a gold rounded border, and
 * the icon shrinks to 0.76 to fit inside it. A line without a rim draws its icon at full size.
 */
const arms = `
${long}: arms_z3 fn-fal, arms_apx96 lee-enfield, arms_awb98 winchester-rifle
${long}+gold: arms_Y931 bolter-gun, arms_QBU76 machine-gun
${medium}: arms_y3 ak47, arms_tx02 famas, arms_tf07 steyr-aug
${medium}+gold: arms_Y932 thompson-m1, arms_Y1127 minigun
${short}: arms_x3 glock, arms_p350 uzi, arms_p190 mp5k
${short}+gold: arms_P76 revolver, arms_P1127 luger
${armour}: arms_xunlian leather-vest, arms_tiexue kevlar-vest, arms_tegong armor-vest
white: arms_shoulei flash-grenade, arms_wurenhongzhaji carpet-bombing, arms_xunluwurenji delivery-drone
white: arms_yiliaobao first-aid-kit, arms_qiangxinzhen syringe, item_bg plain-square
${long}: danjia_yuan heavy-bullets
${medium}: danjia_zhong machine-gun-magazine
${short}: danjia_jin shotgun-rounds
`;

/**
 * Shared by two atlases as well. "microphone+cancel" puts the microphone at full size and 0.4
 * opacity beneath a cancel sign at 0.55. The frame name "zhi bimai" holds a space of its own, so
 * the first space doesn't always part name from icon.
 */
const team = `
gold: jibai crossed-swords, defen star-formation
grey: beijibai skull-crossed-bones, diufen broken-heart
green: quankai speaker
orange: zhi bimai microphone+cancel
grey: quanguan speaker-off
`;

/**
 * The same frame name may stand in several atlases with different icons: danjia_yuan is
 * heavy-bullets among the arms and machine-gun-magazine among the components. The texts are built
 * while the module loads, so arms and team must stand above, whereas ranks, training and chapters
 * may follow because function declarations are hoisted. An entry with a number and no icon, such
 * as "num4 #4", draws the number large and alone.
 */
export const pictures: Record<string, string> = {
  'image/icons': `red: redPoint plain-circle\nwhite: ${icons.map((icon) => `${icon} ${icon}`).join(', ')}`,

  'image/itemIcon/armsPlist': arms,
  'image/battle/droparmPlist': arms,

  'image/itemIcon/componentPlist': `
${long}: qiangkou_yuan supersonic-bullet, miaojing_yuan crosshair, qiangtuo_yuan gun-stock
${long}: woba_yuan hand-grip, danjia_yuan machine-gun-magazine
${medium}: qiangkou_zhong supersonic-bullet, miaojing_zhong crosshair, qiangtuo_zhong gun-stock
${medium}: woba_zhong hand-grip, danjia_zhong machine-gun-magazine
${short}: qiangkou_jin supersonic-bullet, miaojing_jin crosshair, qiangtuo_jin gun-stock
${short}: woba_jin hand-grip, danjia_jin machine-gun-magazine
${armour}: toukui brodie-helmet, xiongjia chest-armor, xuezi boots, shoutao gloves
`,

  'image/itemIcon/itemPlist': `
${long}+green: item_qiangkouyuan supersonic-bullet, item_miaojingyuan crosshair, item_qiangtuoyuan gun-stock
${long}+green: item_wobayuan hand-grip, item_danjiayuan machine-gun-magazine
${medium}+green: item_qiangkouzhong supersonic-bullet, item_miaojingzhong crosshair, item_qiangtuozhong gun-stock
${medium}+green: item_wobazhong hand-grip, item_danjiazhong machine-gun-magazine
${short}+green: item_qiangkoujin supersonic-bullet, item_miaojingjin crosshair, item_qiangtuojin gun-stock
${short}+green: item_wobajin hand-grip, item_danjiajin machine-gun-magazine
${armour}+green: item_toukui brodie-helmet, item_xiongjia chest-armor, item_junxun boots, item_shoutao gloves
${long}+grey: item_z3 fn-fal
${long}+blue: item_apx96 lee-enfield, item_awb98 winchester-rifle
${long}+gold: arms_Y931 bolter-gun
${medium}+grey: item_y3 ak47
${medium}+blue: item_tx02 famas, item_tf07 steyr-aug
${medium}+gold: arms_Y932 thompson-m1
${short}+grey: item_x3 glock
${short}+blue: item_p350 uzi, item_p190 mp5k
${armour}+grey: item_xunlianfu leather-vest
${armour}+blue: item_tiexue kevlar-vest, item_youying armor-vest
white+green: item_dajiyinxin unlit-bomb, item_anquanbiezhen safety-pin, item_jinshuwaike metal-plate
white+green: item_baozhafen powder, item_baozhawendingji fizzing-flask, item_chuanganqi movement-sensor
white+green: item_zhiliudianji power-generator, item_wuxiandian pocket-radio, item_shexiangshebei cctv-camera
white+green: item_dianziyuanjian circuitry, item_xiyoujinshu gold-nuggets, item_huaxuewuzhi chemical-drop
white+green: item_yaoping medicines, item_caoyao herbs-bundle, item_bengdai bandage-roll
white+green: item_fusheyaoji radioactive, item_jieduyaoji vial, item_zhenguan triple-needle, item_zidan bullets
blue+green: item_choujiang1 ticket
gold+green: item_choujiang2 ticket
white+green: item_gaiid id-card, item_ruchangquan swipe-card, item_jiaomiequan target-poster
white+green: item_hujiaoji walkie-talkie, item_mibaoquan locked-chest
red+green: item_xueqinga test-tubes
orange+green: item_xueqingb test-tubes
gold+green: item_xueqingc test-tubes
green+green: item_xueqingx test-tubes
blue+green: item_xueqingy test-tubes
violet+green: item_xueqingz test-tubes
gold+green: item_bujianbaoxiang cargo-crate
orange+green: item_qiangxiebaoxiang ammo-box
white+green: item_cailiaobaoxiang wooden-crate
gold: numb3 two-coins
`,

  'image/itemIcon/numericvaluePlist': `
blue: numb1 cut-diamond, numb2 diamond-hard
gold: numb3 two-coins, numb99 token, numb0 token
green: numb4 lightning-trio, numb5 lightning-trio, numb6 battery-plus
white: numb7 rank-3, numb8 upgrade
blue: numb9 ticket
green: numb10 ticket
violet: numb14 ticket
red: numb15 ticket
gold: numb11 card-random, numb12 star-medal, numb13 laurel-crown
`,

  'image/itemIcon/medaliconPlist': `
gold: medal101 medal
white: medal102 medal-skull
`,

  'image/itemIcon/memesPlist': `
red: qinwen lips, feiwen love-letter, exin vomiting, fanu angry-eyes, baozha bright-explosion
gold: shaxiao imp-laugh, huaixiao evil-minion, guilian clown, jingxia surprised, zhutou pig
blue: youzhuyi sleepy, kuqi tear-tracks, kun night-sleep, tanqi wind-slap
white: ganga sharp-smile, PK boxing-glove, touxiang flying-flag, yihuo uncertainty
`,

  'image/battle/RankPlist': `
grey: rank1 bordered-shield
green: rank2 checked-shield
blue: rank3 winged-shield
violet: rank4 griffin-shield
orange: rank5 dragon-shield
gold: rank6 trophy-cup, rank7 imperial-crown
`,
  'image/battle/junxianPlist': ranks(),

  'image/General/num/numPlist': `
gold: images17 podium-winner
white: images18 podium-second
orange: images19 podium-third
white: num4 #4, num5 #5, num6 #6, num7 #7, num8 #8, num9 #9
`,

  'image/trainingbase/trainingbasePlist': `
${training('+blue', '')}
${training('', 'icon')}
green: kaishi play-button
gold: jiasu fast-forward-button
red: hurt1 bullet-impacts, hurt1icon bullet-impacts
green: hurt2 heart-plus, hurt2icon heart-plus
black: chunheidt plain-square
`,

  'image/message/mailPlist': `
gold: weilingqu envelope
grey: yilingqu check-mark
`,
  'image/shop/shopPlist': `
green: mianfeishuaxin cycle
blue: zuanshishuaxin cut-diamond
`,
  'image/gacha/GachaPlist': 'gold: qita perspective-dice-six-faces-random',
  'image/people/touxiangPlist': 'white: touxiang person',
  'image/battle/battleTeamraid/teamraidPlist': team,
  'image/battle/new/gameGDBattle1Plist': team,
  'image/battle': 'white: images15 plain-square',

  'image/equip/skillPlist': `
red: suit_bisha death-skull
orange: suit_chuantou heavy-bullets
blue: suit_mianshang shield-bounces
green: suit_mokuaihuazhuangjia layered-armor
`,
  'image/battle/monsterPlist': `
orange: M1_move_01 dark-squad
green: M2_move_01 cavalry
blue: M3_move_01 field-gun
violet: M4_move_01 ninja-head
red: M5_move_01 battle-tank
gold: M6_move_01 overlord-helm
`,
  'image/battle/battleLoneHero/bg': chapters(),
  'image/battle/battleLoneHero/stars': 'gold: won round-star',
  'map/GDBackGround': `
grey: map_pvebase_1 watchtower, map_pvebase_2 pine-tree, map_pvebase_3 barbed-wire
grey: map_pvebase_4 trench-assault, map_pvebase_5 radio-tower
`,

  // It can be loaded, and holds nothing.
  'image/imageList': '',
};

/** The military titles: one icon for ten levels, with the level below it. */
function ranks(): string {
  // The order sets the level: the first icon serves levels 1 to 10, the last 91 to 100. The hyphen
  // in rank-1 belongs to the icon's name; only a # brings a number.
  const icons = [
    'rank-1',
    'rank-2',
    'rank-3',
    'allied-star',
    'barbed-star',
    'star-formation',
    'winged-emblem',
    'steelwing-emblem',
    'laurel-crown',
    'imperial-crown',
  ];
  // flatMap turns ten lists of ten lines into one list of 100, so that join puts each level on a
  // line of its own.
  return icons
    .flatMap((icon, ten) =>
      Array.from({ length: 10 }, (_, step) => {
        // Both counts start at 0, hence the 1: ten = 3 and step = 4 give 35, and 9 with 9 gives
        // 100.
        const level = ten * 10 + step + 1;
        // Level 35 becomes "gold: rank35 allied-star#35", drawn as the star at 0.62 with 35 below
        // it. titleEmblem asks for these frames by a row's icon1, so the names can't be changed
        // here alone.
        return `gold: rank${level} ${icon}#${level}`;
      }),
    )
    .join('\n');
}

/**
 * Called twice for one atlas, so the end must keep the names apart: ('+blue', '') gives tineng
 * with a rim, ('', 'icon') gives tinengicon without one. The rim brings its own plus sign, because
 * it is set straight behind the colour.
 */
function training(rim: string, end: string): string {
  // The keys become frame names, the values are the icons. An entry added here brings two frames,
  // one for each call.
  const icons = {
    tineng: 'biceps',
    minjie: 'sprint',
    zhuanzhu: 'meditation',
    huolijiaozhun: 'crosshair',
    zhanshuzhuangtian: 'reload-gun-barrel',
    dandaoxietong: 'supersonic-bullet',
    lengque: 'snowflake-1',
    fuzhong: 'weight',
  };
  return Object.entries(icons)
    .map(([name, icon]) => `white${rim}: ${name}${end} ${icon}`)
    .join('\n');
}

/** A chapter's place; "_un" is the locked one. */
function chapters(): string {
  // Cut at the spaces, so an icon's name must be free of them, as lightning-storm is. The position
  // decides the chapter: a place put in between would shift the pictures of those after it.
  const places =
    'barracks island forest lightning-storm railway factory mountains harbor-dock castle bunker'.split(' ');
  return places
    .map((place, chapter) => {
      // The count starts at 0: barracks gets Campaign10001, and bunker, the tenth, Campaign10010.
      const name = `Campaign${10001 + chapter}`;
      // Two lines for a chapter. The second place gives "gold: Campaign10002 island" and "grey:
      // Campaign10002_un island+padlock", where the island fades to 0.4 behind the padlock.
      return `gold: ${name} ${place}\ngrey: ${name}_un ${place}+padlock`;
    })
    .join('\n');
}
