/** A game that begins in the lanes. The test is the server: it tells packs, and reads the player's. */
import { chooseStage } from '../../game/battleLoneHero/gameGDDataModel';
import { armslevelcfg } from '../../game/config/armslevelcfg';
import { GdStagecfg } from '../../game/config/GdStagecfg';
import { levelKey } from '../../game/config/rows';
import {
  C2S_PVE_BATTLE_INFO_PACK_REQUEST,
  type DeepPartial,
  type PVE_ARMS_INFO,
  type PVE_ENEMY_INFO,
  S2C_PVE_BATTLE_INFO_PACK_RESPONSE,
  S2C_PVE_BATTLE_START_RESPONSE,
} from '../../game/proto/MessagePve_pb';
import { Label } from '../../platform/platform';
import { nodeAt } from '../driver/backstage';
import type { FakeServer } from '../driver/fakeServer';
import { onPanel } from '../onPanel';

export const startTime = 1_766_700_000_000;

type Start = DeepPartial<S2C_PVE_BATTLE_START_RESPONSE>;

/** An arm of level 1 as a server tells it, with a full clip or three uses. */
export function arm(Tid: number, more: Partial<PVE_ARMS_INFO> = {}): Partial<PVE_ARMS_INFO> {
  const { rate, clip_capacity, overheat, cooling } = armslevelcfg[levelKey(Tid, 1)];
  return {
    Tid,
    Lv: 1,
    Rate: rate,
    ClipLeft: clip_capacity,
    Overheat: overheat,
    Cooling: cooling,
    Num: 3,
    ...more,
  };
}

/** Ten who are unhurt; without another kind, infantry. */
export function group(Id: number, X: number, distance: number, kind = 1): PVE_ENEMY_INFO {
  return { Id, Tid: 1001000 + kind, X, Y: distance * 100, Hp: 1000, Hpmax: 1000, Sum: 10, SumMax: 10 };
}

/** He stands in the second of three lanes, with the long gun in his hands. */
export const usualStart: Start = {
  Stime: startTime,
  Frame: 5,
  Playerhp: 1000,
  Playermaxhp: 1000,
  Playerx: 2,
  Weaponid: 11001,
  Armslist: [13001, 11001, 12001, 14001, 15001, 16001].map((id) => arm(id)),
};

/** With null the start is still awaited. */
export async function onLanes(start: Start | null = {}, before?: (server: FakeServer) => void) {
  const player = await onPanel('battleLoneHero/LoneHeroStartCGPanel', {
    scene: 'GameGDBattleScene',
    data: { info: GdStagecfg[1000101], stageDiff: 1 },
    before(server) {
      chooseStage(1000101, 1);
      before?.(server);
    },
  });
  const { server, wait, ends, heard } = player;
  const began = ends.clock.now();
  if (start) server.says(S2C_PVE_BATTLE_START_RESPONSE, { ...usualStart, ...start });
  await wait(0);
  let from = heard.length;

  return {
    ...player,
    /** One pack. Like a real server's, it moves the battle clock to the present. */
    async tell(lists: DeepPartial<S2C_PVE_BATTLE_INFO_PACK_RESPONSE> = {}) {
      server.says(S2C_PVE_BATTLE_INFO_PACK_RESPONSE, {
        Stime: startTime + ends.clock.now() - began,
        ...lists,
      });
      await wait(0);
    },
    /** What he has sent since the last look, once his next pack has left. */
    async sent() {
      await wait(0.12);
      const packs = server.asked(C2S_PVE_BATTLE_INFO_PACK_REQUEST);
      return {
        packs,
        moves: packs.flatMap(({ Playermove }) => Playermove.map(({ X }) => X)),
        attacks: packs.flatMap(({ Playerattack }) => Playerattack.map(({ Weaponid }) => Weaponid)),
        reloads: packs.flatMap(({ Playerreload }) => Playerreload.map(({ Weaponid }) => Weaponid)),
        changes: packs.flatMap(({ Playerchangearms }) => Playerchangearms.map(({ Weaponid }) => Weaponid)),
      };
    },
    /** The speech and the sounds that fit, since the last look. */
    lately(what: RegExp): string[] {
      const fresh = heard.slice(from).map(({ speech, sound = '' }) => speech ?? sound);
      from = heard.length;
      return fresh.filter((one) => what.test(one));
    },
    /** The text of a label below the canvas. */
    sees: (path: string) => nodeAt(player, `Canvas/${path}`)?.component(Label)?.text,
  };
}
