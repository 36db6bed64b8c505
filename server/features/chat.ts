/** The world channel, and a private talk with two messages that weren't heard yet. */
import { type CHAT_MESSAGE, S2C_CHAT_LIST_RESPONSE } from '../../game/proto/MessageIm_pb';
import type { Feature } from '../feature';
import { type Person, people } from '../people';

const worldChannel = 1;
const meme = 2;
const minute = 60;

export const chat: Feature = {
  entry(player) {
    const now = player.world.clock.seconds();
    const talk = (from: Person[]) =>
      from.map((person, place) => say(person, place + 1, now - (from.length - place) * minute));
    const friend = people[0];
    const worldTalk = talk(people.slice(0, 12));
    player.send(S2C_CHAT_LIST_RESPONSE, {
      Id: worldChannel,
      Channelname: 'World',
      List: worldTalk,
      Cursor: 12,
    });
    const privateTalk = talk([friend, friend, friend]);
    player.send(S2C_CHAT_LIST_RESPONSE, {
      Id: friend.id,
      Channelname: friend.name,
      List: privateTalk,
      Cursor: 1,
    });
  },
};

function say({ id, name, region }: Person, cursor: number, at: number): CHAT_MESSAGE {
  return {
    Name: name,
    Userid: id,
    Timestamp: at,
    Type: meme,
    Content: String(cursor),
    Duration: 100000,
    Countrycode: region,
    Cursor: cursor,
    Text: '',
  };
}
