/*
 * Checks when a player is in his team's voice channel, with which mutes, and that he is out of it
 * once battle or session ends. The simulated device shows the channel and the microphone, while
 * the server's commands drop, ban or fail the player or end his battle. A channel is joined with a
 * token that the game first asks of the server, so several tests count these requests or choose
 * when they are answered.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { messageDataModel } from '../../game/message/messageDataModel';
import { joinTeamChannel, teamChannelName } from '../../game/message/voice/teamVoice';
import { C2S_SHENGWANG_TOKEN_REQUEST, S2C_SHENGWANG_TOKEN_RESPONSE } from '../../game/proto/MessageIm_pb';
import { S2C_PVE_GROUP_START_RESPONSE } from '../../game/proto/MessagePveGroup_pb';
import { Room } from '../../server/battle/room/Room';
import { timesSent } from '../driver/backstage';
import type { GamePlayer } from '../driver/gamePlayer';
import { picture } from '../driver/onScreen';
import { onBattle } from '../onBattle';
import { play } from '../play';
import { iPhoneOf } from './phones';

const account = 'test001';

/**
 * The raid is started by a server command, the boss fight through the panels once its time window
 * is open.
 */
const ways: Record<string, (player: GamePlayer) => Promise<unknown>> = {
  raid: async ({ server }) => server.run(`battle raid ${account}`),
  async boss(player) {
    player.server.run('window open');
    await player.choose('World boss', 'Challenge', 'Challenge');
  },
};

async function inBattle(mode: string): Promise<GamePlayer> {
  const player = await play({ account });
  await ways[mode](player);
  await player.hears('The battle begins');
  await player.wait(1);
  // An open microphone is the starting point of the tests that use this. Without the check, a
  // channel that never opened would pass for one that was left.
  assert.equal(player.ends.voice.isMicrophoneOpen, true, mode);
  return player;
}

test('however a battle ends for him, he is out of its channel and stays out', async () => {
  for (const mode of Object.keys(ways)) {
    for (const ending of [`end ${account} win`, `end ${account} lose`, `error ${account} 65`]) {
      const player = await inBattle(mode);
      player.server.run(ending);
      await player.wait(3);
      assert.equal(player.ends.voice.channel, null, `${mode}, ${ending}`);
    }
  }
});

test('whoever comes back to a running battle talks with his team again, and after its end with nobody', async (context) => {
  for (const mode of Object.keys(ways)) {
    const player = await inBattle(mode);
    const { name } = player.ends.voice.channel ?? {};
    // Compares with the name of the first player's channel, so coming back means the same channel,
    // with talking and listening both on.
    const isBack = async ({ ends, wait }: GamePlayer) => {
      await wait(3);
      assert.deepEqual(ends.voice.channel, { name, talks: true, listens: true }, mode);
    };
    // The pauses differ so that the connection is lost at different stages of coming back.
    for (const seconds of [0.1, 0.3, 1]) {
      player.server.run(`drop ${account}`);
      await player.wait(seconds);
    }
    await isBack(player);
    // The same account enters from a second device while the first still runs.
    await isBack(await play({ account, beside: player }));

    const other = await inBattle(mode);
    // For this return the room announces nothing, so the game has to find its channel without
    // being told. The method sits on the shared prototype and must be restored for the battles
    // that follow.
    const untold = context.mock.method(Room.prototype, 'announce', () => {});
    other.server.run(`drop ${account}`);
    await isBack(other);
    untold.mock.restore();

    const asked = timesSent(other, /SHENGWANG_TOKEN_REQUEST/);
    // The battle ends right after the drop, before the player is back. The unchanged count shows
    // that he asks for no token to a battle that is over.
    for (const command of [`drop ${account}`, `end ${account} win`]) other.server.run(command);
    await other.hears('The battle is over');
    await other.wait(1);
    assert.equal(timesSent(other, /SHENGWANG_TOKEN_REQUEST/), asked, mode);
  }
});

test('a team channel keeps the mutes that the player has chosen, and ends with his session', async () => {
  const iPhone = iPhoneOf(account);
  const cases = [
    ['error test001 6', {}],
    ['error test001 65', iPhone],
    ['ban test001', {}],
    ['drop test001', iPhone],
  ] as const;
  for (const [ending, phone] of cases) {
    const player = await play({ account, ...phone });
    const { voice } = player.ends;
    const ways = ['Microphone off, team heard', 'Microphone off, team muted', 'Microphone on, team heard'];
    // Switched once before the channel exists, so the first state checked is a choice that joining
    // has to keep.
    messageDataModel.switchMicSpeakerState();
    joinTeamChannel('token', teamChannelName('pregroup', 123));
    const states = [];
    for (const words of ways) {
      await player.hears(words);
      states.push([voice.isMicrophoneOpen, voice.channel?.listens]);
      // No switch follows the last state. The microphone is thus open when the session ends, and
      // finding it closed afterwards means something.
      if (states.length < ways.length) messageDataModel.switchMicSpeakerState();
    }
    assert.deepEqual(states, [
      [false, true],
      [false, false],
      [true, true],
    ]);
    assert.equal(voice.channel?.name, 'pregroup123local');
    player.server.run(ending);
    await player.wait(0.5);
    assert.deepEqual([voice.channel, voice.isMicrophoneOpen], [null, false], ending);
  }
});

test("a battle's channel opens with its own token, though one for an earlier channel comes first", async () => {
  const { server, ends, wait } = await onBattle(
    'raid',
    {},
    {
      before: (server) => server.says(S2C_PVE_GROUP_START_RESPONSE, { Masterid: 8 }),
    },
  );
  const { voice } = ends;
  const { join } = voice;
  // Stands in for a voice service that accepts a token for its own channel alone: with a wrong one
  // the player is put out at once, and isIn reports it.
  voice.join = (ticket) => {
    const channel = join(ticket);
    if (ticket.token !== 'token of pregroup8') channel.leave();
    return { ...channel, isIn: voice.channel !== null };
  };
  const asked = server.asked(C2S_SHENGWANG_TOKEN_REQUEST);
  assert.equal(asked.length, 2);
  // The tokens are answered in the order asked, half a second apart, so that the earlier one is
  // tried before the right one arrives.
  for (const { Channelname } of asked) {
    server.says(S2C_SHENGWANG_TOKEN_RESPONSE, { Token: `token of ${Channelname}` });
    await wait(0.5);
  }
  assert.equal(voice.channel?.name, 'pregroup8');
  assert.equal(voice.isMicrophoneOpen, true);
});

test('a desktop, which has no voice chat, names no microphone', async () => {
  const player = await play({ account, start: 'page' });
  player.server.run('window open');
  await player.press('World boss', 'Challenge');
  await player.wait(1);
  const inRoom = picture(player.machine.platform);
  await player.press('Challenge');
  await player.wait(3);
  await player.leftZone.stroke('down', 'up');
  const inBattle = picture(player.machine.platform);
  // These two matches prove that the pictures show the room and the battle. Otherwise the missing
  // microphone could be due to a wrong screen.
  assert.match(inRoom, /Leave the team/);
  assert.match(inBattle, /Walk/);
  assert.doesNotMatch(inRoom + inBattle, /Microphone/);
});
