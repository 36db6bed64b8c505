/** A running game with somebody who plays it. */
import { GlobalTTSManager } from '../../game/Manager/core/root';
import { speak } from '../../game/Manager/core/speech/speech';
import { atRest, txGvoice } from '../../game/message/voice/txGvoice';
import type { Machine } from '../../platform/assemble';
import type { HeadlessEnds } from '../../platform/headless/ends';
import { listen } from '../../platform/heard';
import type { BuildProfile, Content } from '../../platform/platform';
import type { GameServer } from '../../server/server';
import { startHeadless } from '../../start/headless';
import { createPlayer, type Player } from './player';
import { createSight, type Sight } from './sight';
import { StallingLine } from './stallingLine';
import { createTime, type Time } from './time';

/** What a test holds: the player, and for the rare look behind the scenes what he plays on. */
export interface GamePlayer<Server = GameServer> extends Player, Sight {
  machine: Machine;
  server: Server;
  line: StallingLine;
  ends: HeadlessEnds;
  time: Time;
}

export function startPlaying<Server>(
  ends: HeadlessEnds,
  server: Server,
  profile?: Partial<BuildProfile>,
  content?: Content,
  time = createTime(ends.clock),
): GamePlayer<Server> {
  // The game's modules outlive the host of the last play.
  Object.assign(txGvoice, atRest());
  if (GlobalTTSManager) speak('');
  const ear = listen(ends);
  const line = new StallingLine();
  ends.connect = line.before(ends.connect);
  const machine = startHeadless(ends, profile, content);
  const wait = time.add(machine);
  return {
    ...createPlayer(machine, ear, wait),
    ...createSight(machine, wait),
    machine,
    server,
    line,
    ends,
    time,
  };
}
