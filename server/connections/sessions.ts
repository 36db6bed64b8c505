/** Who is connected, what each client asks, and what passes by itself. */
import {
  C2S_ENTRY_GAME_REQUEST,
  S2C_BATTLE_DATA_RESPONSE,
  S2C_ENTRY_GAME_RESPONSE,
  S2C_ERROR_RESPONSE,
} from '../../game/proto/MessageAccount_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { C2SMsgDefine } from '../../game/proto/MessageTypeDefine_pb';
import { newAccount, presetOf } from '../accounts/newAccount';
import type { Clock, Timer } from '../clock';
import { features } from '../features';
import { passTime } from '../passTime';
import { Player, reach } from '../player';
import type { World } from '../world';
import type { Link, Receiver } from './link';
import { answerNames, type Packed, packAnswer, readAnswer, readRequest, requestNames } from './messages';

/** A frame that came or went. */
export interface LoggedFrame {
  /** Who sent or got it; empty before he has entered. */
  login: string;
  to: 'server' | 'client';
  id: number;
  name: string;
  /** Empty for the entry, which holds the player's ticket. */
  body: Uint8Array;
}

interface Connection {
  link: Link;
  player: Player | null;
  /** When its client last sent something, by the real clock. */
  heard: number;
}

const answers = new Map(
  features.flatMap(({ requests = [] }) => requests.map((answer) => [answer.id, answer])),
);
const entry = C2SMsgDefine[C2S_ENTRY_GAME_REQUEST.$type];
const loginKind = { name: 1, ticket: 4 };
const ticket = 'local-';
/** What an entry says in `fct` when it doesn't come from a phone. */
const desktops = [0, 3];
const keptFrames = 10_000;

export class Sessions {
  /** While true, nobody new can connect. */
  refusing = false;
  /** Requests that are left without an answer on purpose. */
  readonly unanswered = new Set<number>();
  readonly frames: LoggedFrame[] = [];
  private readonly connections = new Set<Connection>();
  private readonly second: Timer;

  constructor(
    private readonly world: World,
    private readonly real: Clock,
  ) {
    this.second = real.every(1000, () => this.passSecond());
  }

  accept(link: Link): Receiver | null {
    if (this.refusing) return null;
    const logged: Link = {
      send: (frame) => {
        this.log(connection, 'client', readAnswer(frame));
        link.send(frame);
      },
      close: () => link.close(),
    };
    const connection: Connection = { link: logged, player: null, heard: this.real.now() };
    this.connections.add(connection);
    return {
      received: (frame) => this.received(connection, frame),
      closed: () => {
        this.leave(connection);
        this.connections.delete(connection);
      },
    };
  }

  /** Ends everything. */
  stop(): void {
    this.second.cancel();
    for (const { link } of this.connections) link.close();
  }

  private received(connection: Connection, frame: Uint8Array): void {
    connection.heard = this.real.now();
    const request = readRequest(frame);
    const name = request && requestNames.get(request.id);
    if (!request || !name) {
      this.note(connection, `unknown message ${request?.id ?? ''}, ${frame.length} bytes`);
      return;
    }
    this.log(connection, 'server', request);
    connection.player?.isStillThere();
    if (!this.unanswered.has(request.id)) this.understand(connection, request, name)?.();
  }

  /** Reads the whole message before anything is done about it. */
  private understand(connection: Connection, { id, body }: Packed, name: string) {
    const { player } = connection;
    try {
      if (id === entry) {
        const request = C2S_ENTRY_GAME_REQUEST.decode(body);
        return () => this.enter(connection, request);
      }
      const answer = answers.get(id)?.read(body);
      if (answer && player) return () => answer(player);
      this.note(connection, `${name} has no answer${player ? '' : ' before the entry'}`);
    } catch {
      this.note(connection, `unreadable ${name}, ${body.length} bytes`);
    }
  }

  private enter(connection: Connection, request: C2S_ENTRY_GAME_REQUEST): void {
    const { world } = this;
    const login = loginOf(request);
    if (!login) {
      connection.link.send(packAnswer(S2C_ERROR_RESPONSE, { errorcode: ErrorCode.ERROR_PLOM_LOGIN_FAILED }));
      return;
    }
    this.leave(connection);
    this.takeOver(login);
    const account = world.accounts.get(login) ?? newAccount(world, login, presetOf(login));
    // Whatever has happened in his absence is in what he is now told.
    passTime(reach(world, account));
    const player = new Player(world, account, connection.link, desktops.includes(request.fct));
    connection.player = player;
    world.online.set(login, player);

    player.send(S2C_ENTRY_GAME_RESPONSE);
    for (const feature of features) feature.entry?.(player);
    const battle = world.battles.of(account);
    battle?.announce?.(player);
    // Always the last: after a lost connection the client goes on from here, with all that came before.
    player.send(S2C_BATTLE_DATA_RESPONSE, { battletype: battle?.type });
  }

  /**
   * An account plays in one place. Whoever plays it elsewhere must hear why that ends, or his client would come back by
   * itself and end the new session in turn. One that has merely lost its connection doesn't listen to the old one.
   */
  private takeOver(login: string): void {
    for (const connection of this.connections) {
      if (connection.player?.account.login !== login) continue;
      connection.link.send(packAnswer(S2C_ERROR_RESPONSE, { errorcode: ErrorCode.ERROR_LOGINING }));
      this.leave(connection);
      connection.link.close();
    }
  }

  private leave(connection: Connection): void {
    const account = connection.player?.account;
    if (account) {
      this.world.online.delete(account.login);
      this.world.lobbies.withdraw(account);
    }
    connection.player = null;
  }

  private passSecond(): void {
    for (const connection of this.connections) {
      if (this.real.now() - connection.heard > this.world.settings.idleLimit * 1000) {
        this.leave(connection);
        connection.link.close();
      }
      const { player } = connection;
      if (!player) continue;
      player.account.onlineToday += 1;
      passTime(player);
    }
  }

  private log({ player }: Connection, to: LoggedFrame['to'], { id, body }: Packed): void {
    const name = (to === 'server' ? requestNames : answerNames).get(id) ?? '';
    const isEntry = to === 'server' && id === entry;
    this.frames.push({
      login: player?.account.login ?? '',
      to,
      id,
      name,
      body: isEntry ? new Uint8Array() : body.slice(),
    });
    if (this.frames.length > keptFrames) this.frames.shift();
  }

  private note(connection: Connection, what: string): void {
    this.world.note(`${connection.player?.account.login ?? 'someone'}: ${what}`);
  }
}

/** The account behind a name, or behind the ticket that the login page gives out. */
function loginOf({ logintype, loginname }: C2S_ENTRY_GAME_REQUEST): string {
  // Clients that log in by name may show the login page too, and then bring its ticket.
  if (loginname.startsWith(ticket)) return loginname.slice(ticket.length);
  return logintype === loginKind.name ? loginname : '';
}
