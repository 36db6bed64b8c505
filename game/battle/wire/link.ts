/** The line between a battle and its server: one for each schema. It keeps the battle's clock, frame and map. */
import { receive, request, type Schema } from '../../net/messages';
import { network } from '../../net/network';
import { S2CMsgDefine } from '../../proto/MessageTypeDefine_pb';
import type { OutgoingLists } from '../outgoing';
import type { IncomingLists, Snapshot } from '../records';
import { readBatch, readSnapshot, type WireBatch, type WireSnapshot } from './read';
import { type FindWeapon, ownArm } from './weapons';
import { updateSendBattleData } from './write';

type Family = 'PVE_GROUP' | 'PVEP' | 'PVP';
type IdOf<Kind extends 'START' | 'SNAPSHOT' | 'BATTLE_INFO'> =
  (typeof S2CMsgDefine)[`S2C_${Family}_${Kind}_RESPONSE`];

declare module '../../Manager/core/event' {
  interface EventData
    extends Record<IdOf<'SNAPSHOT'>, Snapshot>,
      Record<IdOf<'BATTLE_INFO'>, IncomingLists> {}
}

/** The messages of one schema. */
interface Messages {
  start: { $type: `S2C_${Family}_START_RESPONSE` };
  snapshot: Schema<`S2C_${Family}_SNAPSHOT_RESPONSE`, WireSnapshot>;
  batch: Schema<`S2C_${Family}_BATTLE_INFO_RESPONSE`, WireBatch>;
  rejoin: Schema<`C2S_${Family}_REJOIN_REQUEST`, object>;
  send: Schema<`C2S_${Family}_BATTLE_INFO_SEND_REQUEST`, object>;
}

export class BattleLink {
  /** The server's time in its last message; it never goes on by itself. */
  clock = 0;
  /** 0 until the server has named a map. */
  mapId = 0;
  /** Under these ids the event bus tells what has come. */
  readonly events: { start: IdOf<'START'>; snapshot: IdOf<'SNAPSHOT'>; batch: IdOf<'BATTLE_INFO'> };
  /** The number of the next batch to be sent; only a snapshot sets it. */
  private frame = 0;

  constructor(
    private readonly messages: Messages,
    private readonly findWeapon: FindWeapon = ownArm,
  ) {
    this.events = {
      start: S2CMsgDefine[messages.start.$type],
      snapshot: S2CMsgDefine[messages.snapshot.$type],
      batch: S2CMsgDefine[messages.batch.$type],
    };
  }

  /** For the handler of the schema's mode, which hears the start itself. */
  registAll(): void {
    receive(this.messages.snapshot, (snapshot) => {
      this.clock = snapshot.Time;
      this.frame = snapshot.Frame;
      return readSnapshot(snapshot, this.findWeapon);
    });
    receive(this.messages.batch, (batch) => {
      this.clock = batch.Stime;
      return readBatch(batch, this.findWeapon);
    });
  }

  begin(stime: number, mapId: number): void {
    this.clock = stime;
    this.mapId = mapId;
  }

  /** Asks for a snapshot: a new battle begins this way too. */
  rejoin(): void {
    request(this.messages.rejoin);
  }

  /** Nothing waits for a new connection: it would come after that one's snapshot, and put the player back. */
  send(lists: OutgoingLists): void {
    if (network._sock?.state === 'connecting') return;
    request(this.messages.send, updateSendBattleData(lists, this.clock, this.frame++));
  }
}
