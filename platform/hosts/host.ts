/** The device's own services, simulated for the build that the profile claims to be. */
import type { Ends } from '../ends';
import type { BuildProfile, HostValue, NativeHost } from '../types';
import { createAndroid } from './android';
import { createDesktop } from './desktop';
import { createIos } from './ios';
import { createLogFiles, type LogFiles } from './logFiles';

export interface SimulatedHost extends NativeHost {
  /** The game's latest orders, without its secrets and without what it asks all the time. */
  readonly calls: readonly HostCall[];
  readonly logs: LogFiles;
  /** The way that every report takes. A test sends by it what no simulated service does, such as a payment's end. */
  report: Report;
  /**
   * The next report whose name or values match comes once after each of these milliseconds instead of at once:
   * `[]` loses it, `[40_000]` delays it, `[0, 500]` doubles it.
   */
  misreport(kind: RegExp, afterMs: readonly number[]): void;
}

interface HostCall {
  owner: string;
  method: string;
  given: readonly HostValue[];
}

/** What one kind of device offers: its methods by class. */
export type HostClasses = Record<string, Record<string, (...given: never[]) => unknown>>;

/** Calls what the game has put up for the host under a name. */
export type Report = (name: string, ...given: HostValue[]) => void;

const mostCalls = 1000;

/** Asked many times a second. */
const unrecorded = ['writeLog', 'log:fileName:', 'mVoiceEnginePoll', 'getId', 'getPlaying', 'isSpeaking'];

/** Which argument of a method nobody may read later. */
const secrets: Record<string, number> = { joinChannel: 0, WXPay: 3 };

export function createHost(profile: BuildProfile, ends: Ends): SimulatedHost {
  const calls: HostCall[] = [];
  const logs = createLogFiles();
  const reports: NativeHost['reports'] = {};
  const mishaps: { kind: RegExp; afterMs: readonly number[] }[] = [];
  const device = createDevice(profile, ends, logs, report);

  function report(name: string, ...given: HostValue[]): void {
    const deliver = () => reports[name]?.(...given);
    const place = mishaps.findIndex(({ kind }) => kind.test([name, ...given].join(' ')));
    if (place < 0) deliver();
    else for (const ms of mishaps.splice(place, 1)[0].afterMs) ends.clock.after(ms, deliver);
  }

  function record(owner: string, method: string, given: HostValue[]): void {
    if (unrecorded.includes(method)) return;
    const open = given.map((value, place) => (secrets[method] === place ? 'secret' : value));
    calls.push({ owner, method, given: open });
    if (calls.length > mostCalls) calls.splice(0, mostCalls / 2);
  }

  return {
    calls,
    logs,
    reports,
    report,
    misreport: (kind, afterMs) => void mishaps.push({ kind, afterMs }),
    call(owner, method, ...given) {
      record(owner, method, given);
      const run = device?.[owner]?.[method];
      if (!run) {
        ends.log(`The host has no ${owner}.${method}`);
        return undefined;
      }
      return (run as (...given: HostValue[]) => HostValue | undefined)(...given);
    },
  };
}

/** A page has no host beneath it. */
function createDevice(
  { system, page }: BuildProfile,
  ends: Ends,
  logs: LogFiles,
  report: Report,
): HostClasses | null {
  if (page) return null;
  if (system === 'android') return createAndroid(ends, logs, report);
  if (system === 'ios') return createIos(ends, logs, report);
  return createDesktop(ends);
}
