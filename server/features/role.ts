/** The player himself: his role, his name, where he is from, and what the guides have shown him. */
import { gameParam } from '../../game/config/GameParamscfg';
import { guidecfg } from '../../game/config/guidecfg';
import { regionalcfg } from '../../game/config/regionalcfg';
import {
  C2S_CHANGE_AREA_REQUEST,
  C2S_CHANGE_SEX_REQUEST,
  C2S_CREATE_ROLE_REQUEST,
  C2S_LOCATION_REQUEST,
  C2S_RENAME_REQUEST,
  C2S_SET_GUIDE_REQUEST,
  S2C_GUIDE_LIST_RESPONSE,
  S2C_LOCATION_RESPONSE,
  S2C_TIME_DATA_RESPONSE,
  S2C_USER_INFO_RESPONSE,
} from '../../game/proto/MessageAccount_pb';
import { ErrorCode } from '../../game/proto/MessageError_pb';
import { faultOfName } from '../accounts/names';
import { type Feature, on } from '../feature';
import { diamonds, Kind } from '../goods/goods';
import { trade } from '../goods/trade';
import type { Player } from '../player';

/**
 * A handler that returns an ErrorCode has refused the request; one that returns nothing has
 * accepted it or let it pass in silence.
 */
export const role: Feature = {
  requests: [
    on(C2S_CREATE_ROLE_REQUEST, (player, { name, sex, countrycode }) => {
      const { account } = player;
      // A second request while the first was on its way gets the role that there is.
      if (account.name === '') {
        // Chained with ??, the checks stop at the first fault, so a bad name is reported before a
        // bad sex or region.
        const fault = faultOfName(player.world, name) ?? faultOfSex(sex) ?? faultOfRegion(countrycode);
        if (fault) return fault;
        // Written in one go and only after all three checks, so a refused request leaves the
        // account as it was.
        Object.assign(account, { name, sex, region: countrycode });
      }
      sendRole(player);
    }),

    on(C2S_RENAME_REQUEST, (player, { name }) => {
      const { account, world } = player;
      const now = world.clock.seconds();
      const fault = faultOfName(world, name);
      if (fault) return fault;
      // Both are in seconds. Were the wait 100, a rename at 1000 would block another at 1099 and
      // allow it at 1100.
      if (now - account.renamed < gameParam('renameWait')) {
        return ErrorCode.ERROR_RENAMECD;
      }
      const item = { type: Kind.item, id: gameParam('renameItem'), count: 1 };
      const price = diamonds(gameParam('renamePrice'));
      // The item is tried first, and diamonds only if that trade fails. Paying is the last step
      // that can refuse, so neither a bad name nor a running wait costs anything.
      if (!trade(player, { pay: [item] }) && !trade(player, { pay: [price] })) {
        return ErrorCode.ERROR_ITEM_NOT_ENOUGH;
      }
      account.name = name;
      // Starts the wait anew. It has to be set before sendTimes, which reads it from the account.
      account.renamed = now;
      sendTimes(player);
      sendRole(player);
    }),

    on(C2S_CHANGE_SEX_REQUEST, (player, { sex }) => {
      const fault = faultOfSex(sex);
      if (fault) return fault;
      player.account.sex = sex;
      sendRole(player);
    }),

    on(C2S_CHANGE_AREA_REQUEST, (player, { countrycode }) => {
      const { account, world } = player;
      const now = world.clock.seconds();
      const fault = faultOfRegion(countrycode);
      if (fault) return fault;
      const early = now - account.moved < gameParam('regionWait');
      // Region and time change together: an early request neither moves the player nor prolongs
      // his wait.
      if (!early) Object.assign(account, { region: countrycode, moved: now });
      // Before the refusal too: the client works out from it how long the player has to wait.
      sendTimes(player);
      if (early) return ErrorCode.ERROR_CHANGEAREACD;
      sendRole(player);
    }),

    on(C2S_SET_GUIDE_REQUEST, ({ account }, { tid }) => {
      // Unknown guides and repeats are passed over without a refusal, so the list holds each guide
      // once.
      if (tid in guidecfg && !account.guides.includes(tid)) account.guides.push(tid);
    }),

    on(C2S_LOCATION_REQUEST, (player) => {
      const region = player.world.settings.location;
      // Without a configured region the answer is a 404 with no inner data. The whole travels as a
      // JSON string in one field.
      const data = region ? { code: 200, data: { region } } : { code: 404 };
      player.send(S2C_LOCATION_RESPONSE, { data: JSON.stringify(data) });
    }),
  ],

  entry(player) {
    sendRole(player);
    sendTimes(player);
    player.send(S2C_GUIDE_LIST_RESPONSE, { list: player.account.guides.map((tid) => ({ tid })) });
  },
};

function sendRole(player: Player): void {
  const { id, name, sex, region } = player.account;
  // The account knows one region, and it fills both the country and the city.
  player.send(S2C_USER_INFO_RESPONSE, { id, name, sex, countrycode: region, city: region });
}

function sendTimes(player: Player): void {
  const { renamed, moved } = player.account;
  player.send(S2C_TIME_DATA_RESPONSE, { renametime: renamed, changeareatime: moved });
}

/**
 * Answers undefined for a good value, which lets callers chain it with ??.
 */
function faultOfSex(sex: number): ErrorCode | undefined {
  return sex === 1 || sex === 2 ? undefined : ErrorCode.ERROR_SEX;
}

function faultOfRegion(region: number): ErrorCode | undefined {
  return region in regionalcfg ? undefined : ErrorCode.ERROR_PARAM;
}
