/** What a listener knows in whole battles: not what the game says, but what he has heard before something cut it. */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { playerFBPrefab } from '../../game/battle/field/player/playerFBPrefab';
import { nodeAt } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { FieldPilot } from '../pilot/FieldPilot';
import { play } from '../play';

const ways = ['North', 'North-west', 'West', 'South-west', 'South', 'South-east', 'East', 'North-east'];
/** Nobody understands the first words of a text sooner, or has to know at once that he has turned. */
const [understoodMs, steadyMs] = [1000, 2500];

/** The last way that he has heard. He begins as he believes that everybody does. */
function listenForWay({ ends }: GamePlayer): () => string {
  const { speaker, clock } = ends;
  let known = ways[0];
  let hearing = { way: '', since: 0 };
  const understand = () => {
    known = hearing.way || known;
  };
  ends.speaker = {
    speak(text, how, ended) {
      if (clock.now() - hearing.since >= understoodMs) understand();
      const mine = { way: ways.find((way) => text.startsWith(`${way}.`)) ?? '', since: clock.now() };
      hearing = mine;
      speaker.speak(text, how, () => {
        if (hearing === mine) understand();
        ended();
      });
    },
    cancel: () => speaker.cancel(),
  };
  return () => known;
}

test('who fights by ear knows which way he faces', async () => {
  const player = await play({ account: 'test001' });
  await player.choose('Team raid', 'Find a battle');
  await player.hears('KQ_UI_Player_Fall', 15);
  const known = listenForWay(player);
  let isOver = false;
  let [right, all, way, since] = [0, 0, '', 0];
  async function compare(): Promise<void> {
    while (!isOver) {
      await player.wait(0.1);
      const node = nodeAt(player, 'Canvas/map/player/playerFBPrefab');
      if (!node || node.component<playerFBPrefab>('playerFBPrefab')?.userIsDie) continue;
      const now = player.ends.clock.now();
      const truth = ways[Math.round((((node.angle % 360) + 360) % 360) / 45) % 8];
      if (truth !== way) [way, since] = [truth, now];
      if (now - since < steadyMs) continue;
      all += 1;
      right += Number(known() === truth);
    }
  }
  const fight = new FieldPilot(player, { others: 'mates' }).fightUntil(/The battle is over/, 610);
  await Promise.all([compare(), fight.finally(() => (isOver = true))]);
  assert.ok(right > 0.9 * all, `${right} of ${all}`);
});
