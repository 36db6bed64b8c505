/** What our own server and phone never do, and others may: answers and reports that are late, or never come. */
import { C2SMsgDefine } from '../../game/proto/MessageTypeDefine_pb';
import type { GamePlayer } from '../driver/gamePlayer';
import { entered } from './outsideEvents';

export interface Delay {
  name: string;
  begin(): void;
  /** All works again. */
  end?(): void;
}

/** A server that lets nobody in is away: that is a cut. */
const requests = Object.values(C2SMsgDefine).filter((id) => id !== C2SMsgDefine.C2S_ENTRY_GAME_REQUEST);
/** The ends of speeches are reported so often that they would leave none for the voice service. */
const reportKinds = [/onSpeakCompleted|Host_TTS_Finish/, /^(Android_HostCallback )?On\w+Complete/];
const reportsSpoilt = 5;

export function delaysOf({ line, machine, server }: GamePlayer): Delay[] {
  const switchSilence = () => {
    for (const id of requests) server.run(`silent ${id}`);
  };
  const misreport = (how: string, afterMs: number[]): Delay => ({
    name: `the phone's next reports ${how}`,
    begin() {
      for (const kind of reportKinds) {
        for (let report = 0; report < reportsSpoilt; report += 1) machine.host.misreport(kind, afterMs);
      }
    },
  });
  const stall = () => line.stall('answers');
  return [
    { name: 'no request is answered', begin: switchSilence, end: switchSilence },
    { name: 'the line stalls', begin: stall, end: () => line.goOn() },
    {
      name: 'the line stalls until it is cut',
      begin: stall,
      end() {
        server.run(`drop ${entered()}`);
        line.loseAndGoOn();
      },
    },
    misreport('are lost', []),
    misreport('are late', [15_000]),
  ];
}
