/** What panels are opened with whose pictures are taken without the way there. */
import { arsenalsDataModel } from '../../game/arsenals/arsenalsDataModel';
import { mapDataModel } from '../../game/battleLoneHero/mapDataModel';
import { clientRankRewardcfg } from '../../game/config/clientRankRewardcfg';
import { ItemPackagecfg } from '../../game/config/ItemPackagecfg';
import { ItemSelectcfg } from '../../game/config/ItemSelectcfg';
import { illustratecfg } from '../../game/config/illustratecfg';
import { ranklevelcfg } from '../../game/config/ranklevelcfg';
import { Zelvor_armscfg } from '../../game/config/Zelvor_armscfg';
import { equipDataModel } from '../../game/equip/equipDataModel';
import { profileOf } from '../../game/friend/players';
import { mailDataModel } from '../../game/mail/mailDataModel';
import { S2C_FRIEND_INFO_RESPONSE } from '../../game/proto/MessageIm_pb';
import { checkEquipRelationByUserData } from '../../game/Relation/relations';
import { getStringByTag } from '../../game/texts/stringGet';

/** Made after the login, in the player's language and from what he has. */
export function makeSamples(): Record<string, unknown> {
  // Goes unchanged to both ConfirmPanel3 and ConfirmPanel4. Its text is looked up here and now, so
  // the language must be loaded before the samples are made.
  const leaving = { identity: 1, grouid: 1, des: getStringByTag(2070042) };
  // The whole table as a list, from which IllustrateAudioPanel below gets only the rows whose
  // `types` is 2.
  const rows = Object.values(illustratecfg);
  // The id 3 gets type 1, the other three type 2. The amount stands under three names, so that one
  // list can serve as a battle's reward, as the resources in the log and as the items of
  // ConfirmShowItemPanel. The entries are shared, not copied: `loot[1]`, with id 201002, is also
  // the item of ShopConfirmPanel, and a change to it would show in all these places.
  const loot = [3, 201002, 202002, 205003].map((id) => ({
    id,
    type: id === 3 ? 1 : 2,
    sum: 12,
    addCount: 12,
    count: 12,
  }));
  // The place makes the three players differ: types 1, 2 and 1, scores 40, 55 and 70, and four,
  // three and two entries of the loot, since each slice begins one later.
  const logList = ['Mira', 'Tomas', 'Aylin'].map((name, place) => ({
    ...{ type: 1 + (place % 2), name, score: 40 + place * 15 },
    resourcesList: loot.slice(place),
  }));
  /** Has what the result of any battle on the field tells. */
  const result = {
    ...{ bosskillnum: 3, monsterkillnum: 27, time: 312, score: 1480, result: 1, reward: loot, logList },
    ...{ zhanxun: 35, killnum: 4, attScore: 15200, cashZxData: ranklevelcfg[1] },
  };
  // Only the first chapter is used, and it needs at least one stage: the next line takes
  // `stageList[0]` apart, which throws when there is none, and then no sample is made at all.
  const [chapter] = mapDataModel.initChapterInfo();
  const { stageId, info } = chapter.stageList[0];
  // What a won and a lost battle have in common. The defeat panel adds `result: 0`, the victory
  // panel `HPString` and a reward, each to a copy of its own.
  const fight = { stageId, info, normal: 1, starStr: '10', time: 61000, killnum: 20, bottomnum: 1 };

  // Built as a server message and put through `profileOf`, so that the panels get the form which
  // that function gives to a player, not one written by hand. Each of the four arms has the score
  // 400.
  const stranger = profileOf(
    S2C_FRIEND_INFO_RESPONSE.create({
      Id: 20011,
      Name: 'Omar',
      Sex: 1,
      StageId: 1000105,
      Armslist: [11001, 12001, 13001, 14001].map((Tid) => ({ Tid, Score: 400 })),
    }),
  );
  // Only the middle of each panel's name: "People" becomes "FriendPeoplePanel" below. All six are
  // given the same `stranger`, as is the `friendData` of ConfirmFriendPanel.
  const aboutSomebody = [
    'Operation',
    'People',
    'ApplyOperation',
    'BlockingOperation',
    'PlayerOperation',
    'RecentOperation',
  ];
  // Shared by three panels: two take it as it is, EquipUpgradeComponentPanel takes it as
  // `showData` beside a chosen index.
  const gun = equipDataModel.getEquipWearInfo(1);
  // The first entry of the answer is skipped and the second taken. It has to exist and to have
  // `qualities`, or the next line throws.
  const [, relation] = checkEquipRelationByUserData();
  // The relation with its first quality, for the two panels that want both; RelationsuitPanel gets
  // the bare relation.
  const set = { showData: relation, info: relation.qualities[0] };

  // Each key is a panel's name, each value what that panel is opened with, in whatever form it
  // expects: an object, a list, a text or a bare number. The friend panels are spread in first, so
  // a later entry of the same name would replace theirs. A row or list entry that doesn't exist,
  // such as the first mail of an empty list, gives `undefined` here without an error.
  return {
    ...Object.fromEntries(aboutSomebody.map((name) => [`Friend${name}Panel`, stranger])),
    ConfirmFriendPanel: { message: getStringByTag(1200050), friendData: stranger },
    MailDetailPanel: mailDataModel.getMailList()[0],
    MessageListPanel: { channelId: 1 },
    MessageWorldPanel: { channelId: 1 },
    ArsenalsDetailPanel: arsenalsDataModel.getAllWeaponList()[0],
    ArsenalsListPanel: 1,
    CollectionWeaponMessagePanel: Zelvor_armscfg[11004],
    EquipDetailPanel: gun,
    EquipListPanel: 1,
    EquipUpgradeComponentPanel: { showData: gun, selectIdx: 0 },
    EquipUpgradePanel: gun,
    RelationLvPanel: set,
    RelationdetailPanel: set,
    RelationsuitPanel: relation,
    TrainingBaseLvPanel: { id: 1 },
    TrainingPanel: { type: 0 },
    BanExitGame: ['0', '90000', '2200003'],
    BattleTowerVictoryPanel: result,
    HegemonyPointsDetailListPanel: result,
    HegemonyVictoryPanel: result,
    MessageInviteOperationPanel: { grouip: 20001, manager: 'Mira', startime: 0, inviteType: 1 },
    SingleSurvivePointsDetailListPanel: result,
    SingleSurviveVictoryPanel: result,
    TeamRaidVictoryPanel: result,
    WorldBossVictoryPanel: result,
    ConfirmPanel: { type: 1, message: getStringByTag(1200020, { num1: 'Anna' }), backname: '' },
    ConfirmPanel1: { type: 2, message: getStringByTag(1300046) },
    ConfirmShowItemPanel: { told: new Set(loot) },
    IllustrateListPanel: { type: 1 },
    IllustrateTextPanel: { instruct: illustratecfg[10001] },
    PeopleAudioSettingsPanel: 0,
    ConfirmPanel2: { costDiamond: 24 },
    ConfirmPanel3: leaving,
    ConfirmPanel4: leaving,
    EquipRankRewardPanel: {
      rewardArr: Object.values(clientRankRewardcfg).filter(
        ({ rankType, rank }) => rankType === 9 && rank === 20,
      ),
      position: 14,
    },
    GachaConfirmPanel: { needExtra: 40, missing: { type: 2, id: 206001, count: 4 }, times: 10 },
    GachaTextPanel: 1,
    GameBagSelectItemPanel: { id: 400001, type: 5, count: 1, info: ItemSelectcfg[400001] },
    GameBagSelectSellAndOpenPanel: { held: { id: 300001, type: 4, count: 2, info: ItemPackagecfg[300001] } },
    ShopConfirmPanel: {
      shopType: 'point',
      item: loot[1],
      currency: [{ type: 1, id: 1, count: 90 }],
      score: 100,
    },
    chooseRechargePanel: {},
    diamondPopupPanel: { hearAnswer() {} },
    monthCardPanel: { string: 'diamond/diamondMainPanel_2' },
    ErrorPanel: getStringByTag(900007),
    GameNoticeMessagetPanel: {
      noticeMsg: { text: { english: 'The servers rest tonight from two to four.' } },
    },
    HelpMainPanel: illustratecfg[10001],
    IllustrateAudioPanel: rows.filter(({ types }) => types === 2),
    LoneHeroBattleDefeatPanel: { ...fight, result: 0 },
    LoneHeroBattleVictoryPanel: { ...fight, HPString: 0.4, reward: [{ type: 1, id: 3, count: 500 }] },
    LoneHeroLevelDetailPanel: { ...chapter, stageDetal: chapter.stageList[0] },
    LoneHeroLevelListPanel: chapter,
    LoneHeroStartCGPanel: { info: chapter.stageList[0].info, stageDiff: 1 },
    NewbiehelpInstructionsPanel: { type: 1 },
  };
}
