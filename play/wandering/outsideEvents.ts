/** What happens to a player without his doing. */
import { globalData } from '../../game/Manager/core/globalData';
import type { GamePlayer } from '../driver/gamePlayer';
import { modeNames } from '../modes';
import type { Dice } from './dice';
import type { Gesture } from './gesture';

const [hour, day] = [3600, 86_400];

/** One of the server's test commands; NAME is whoever has entered. */
export function command({ server }: GamePlayer, line: string): Gesture {
  return { name: `server: ${line}`, act: async () => server.run(line.replace('NAME', entered())) };
}

/** He may have typed another name than the one that he came with. */
export function entered(): string {
  return globalData.GlobalData_Loginobj.loginname?.replace(/^local-/, '') ?? '';
}

/** The connection is cut while he goes on, somewhere within his next gestures; at times it can't be had back at once. */
export function cutSoon(player: GamePlayer, dice: Dice): Gesture {
  const { server, ends } = player;
  const ms = Math.round(dice.between(0, dice.oneOf([150, 1500])));
  const outage = dice.oneOf([0, 0, 0, 0, 2000, 6000]);
  const cut = () => {
    server.run(`drop ${entered()}`);
    if (outage === 0) return;
    server.run('refuse on');
    ends.clock.after(outage, () => server.run('refuse off'));
  };
  return { name: `cut in ${ms} ms, for ${outage} ms`, act: async () => ends.clock.after(ms, cut) };
}

export function anyBattle(player: GamePlayer, dice: Dice): Gesture {
  return command(player, `battle ${dice.oneOf(modeNames)} NAME`);
}

export function outsideEvent(player: GamePlayer, dice: Dice): Gesture {
  const { machine, wait } = player;
  const seconds = dice.oneOf([600, hour, 6 * hour, day, 3 * day]);
  const lines = [
    'invite NAME raid',
    'invite NAME boss',
    'mail NAME',
    'window open',
    'give NAME 1 1 3000',
    'give NAME 1 3 100000',
    'give NAME 1 4 60',
    'give NAME 1 8 2000',
    'card NAME week 7',
    'invited NAME 3',
    'end NAME win',
    `clock +${seconds}`,
  ];
  return dice.oneOf<Gesture>([
    ...lines.map((line) => command(player, line)),
    {
      name: 'the game is put aside',
      async act() {
        machine.hide();
        await wait(1);
        machine.show();
      },
    },
  ]);
}
