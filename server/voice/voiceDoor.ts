/**
 * Where the members of a live voice channel find each other. A client shows its token, is told who is there, and
 * has what it says passed on to one of them. The voices themselves never come here.
 */
import { randomBytes } from 'node:crypto';
import type { Link, Receiver } from '../connections/link';

/**
 * A player in a channel. The name is the client's word for it and proves nothing: it comes from a leader's id, which
 * anybody can know and which his next team has too. Who meets whom is decided by the team alone.
 */
interface Place {
  channel: string;
  id: number;
  team: object;
}

interface Member extends Place {
  link: Link<string>;
}

/** A room and its battle ask for one each, and both may be on their way. */
const tokensPerPlayer = 4;

export class VoiceDoor {
  private readonly tokens = new Map<string, Place>();
  private readonly members = new Set<Member>();

  constructor(private readonly teamOf: (id: number) => object | undefined) {}

  /** It leads this player to his present team, for as long as he belongs to it. None for whoever has no team. */
  issueToken(id: number, channel: string): string | undefined {
    const team = this.teamOf(id);
    if (!team) return undefined;
    const token = randomBytes(16).toString('hex');
    this.tokens.set(token, { id, channel, team });
    const his = [...this.tokens].filter(([, place]) => place.id === id);
    for (const [old] of his.slice(0, -tokensPerPlayer)) this.tokens.delete(old);
    return token;
  }

  accept(link: Link<string>): Receiver {
    let member: Member | undefined;
    return {
      received: (frame) => {
        const said = recordIn(frame);
        if (member) this.pass(member, said);
        else member = this.admit(link, said);
      },
      closed: () => member && this.dismiss(member),
    };
  }

  /** An honest client leaves by itself; the others hang up on one that stays behind. */
  dismissStrangers(): void {
    for (const member of this.members) if (!this.belongs(member)) this.dismiss(member);
  }

  private admit(link: Link<string>, { token, channel, id }: Record<string, unknown>): Member | undefined {
    const place = typeof token === 'string' ? this.tokens.get(token) : undefined;
    if (!place || place.channel !== channel || place.id !== id || !this.belongs(place)) {
      link.close();
      return undefined;
    }
    this.dismissStrangers();
    // A player is in one channel, and once.
    for (const earlier of this.members) if (earlier.id === id) this.dismiss(earlier);
    const member = { ...place, link };
    link.send(JSON.stringify({ members: this.around(member).map((other) => other.id) }));
    this.members.add(member);
    return member;
  }

  private pass(member: Member, { to, signal }: Record<string, unknown>): void {
    if (!this.members.has(member) || !signal) return;
    const receiver = this.around(member).find(({ id }) => id === to);
    receiver?.link.send(JSON.stringify({ from: member.id, signal }));
  }

  private dismiss(member: Member): void {
    if (!this.members.delete(member)) return;
    member.link.close();
    for (const { link } of this.around(member)) link.send(JSON.stringify({ left: member.id }));
  }

  private belongs({ id, team }: Place): boolean {
    return this.teamOf(id) === team;
  }

  private around(member: Member): Member[] {
    return [...this.members].filter((other) => other !== member && other.team === member.team);
  }
}

function recordIn(frame: Uint8Array): Record<string, unknown> {
  try {
    return JSON.parse(new TextDecoder().decode(frame)) ?? {};
  } catch {
    return {};
  }
}
