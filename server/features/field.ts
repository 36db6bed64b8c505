/** What clients ask of a running battle on the field: to be shown it, and to take what they have done. */
import {
  C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST,
  C2S_PVE_GROUP_REJOIN_REQUEST,
} from '../../game/proto/MessagePveGroup_pb';
import { C2S_PVEP_BATTLE_INFO_SEND_REQUEST, C2S_PVEP_REJOIN_REQUEST } from '../../game/proto/MessagePvep_pb';
import { C2S_PVP_BATTLE_INFO_SEND_REQUEST, C2S_PVP_REJOIN_REQUEST } from '../../game/proto/MessagePvp_pb';
import { sendEnd, tellEnd, UnheardEnd } from '../battle/room/ending';
import { Room } from '../battle/room/Room';
import type { FieldType, Report } from '../battle/room/wire';
import { BattleType } from '../battle/running';
import { type Feature, on } from '../feature';
import type { Player } from '../player';

const { raid, survival, boss, tower, hegemony } = BattleType;

export const field: Feature = {
  requests: [
    on(C2S_PVE_GROUP_REJOIN_REQUEST, (player) => rejoin(player, [raid])),
    on(C2S_PVEP_REJOIN_REQUEST, (player) => rejoin(player, [survival, boss, tower])),
    on(C2S_PVP_REJOIN_REQUEST, (player) => rejoin(player, [hegemony])),
    on(C2S_PVE_GROUP_BATTLE_INFO_SEND_REQUEST, report),
    on(C2S_PVEP_BATTLE_INFO_SEND_REQUEST, report),
    on(C2S_PVP_BATTLE_INFO_SEND_REQUEST, report),
  ],
  // No battle outlasts the server, but an end that he hasn't heard does.
  entry({ world, account }) {
    const end = account.lastBattle;
    const isUnheard = end?.state === 'owed' || end?.state === 'sent';
    if (isUnheard && !world.battles.of(account)) world.battles.join(account, new UnheardEnd(end));
  },
};

/** Only an end message takes a client off the field, so it gets one even when there has been no battle. */
function rejoin(player: Player, types: FieldType[]): undefined {
  const battle = player.world.battles.of(player.account);
  const last = player.account.lastBattle?.result.type;
  if (battle instanceof Room && types.includes(battle.type)) battle.watch(player);
  else if (last && types.includes(last)) tellEnd(player);
  // The world boss's scene leaves on the end of survival too.
  else for (const type of types) if (type !== boss) sendEnd(player, type);
}

function report(player: Player, done: Report): undefined {
  const battle = player.world.battles.of(player.account);
  if (battle instanceof Room) battle.report(player, done);
}
