/** What a client asks for first: where everything is, and how it should speak. */
import type { World } from '../world';
import { json, type Page } from './page';

/** Every channel of the game has its own paths; here they all say the same. */
const paths = `
velk2_test/an_velk2 velk2_test/ios_velk2
velk2/an_velk2 velk2/ios_velk2
velk2_hk/an_velk2_16 velk2_hk/ios_velk_39
velk2_cn/an_velk2 velk2_cn/ios_velk222
velk2_rs/an_velk2_28 velk2_rs/ios_velk2
velk2_hkts/an_velk2 velk2_hkts/ios_velk2
velk2_cnts/an_velk2 velk2_cnts/ios_velk2
velk2_gg/an_velk2_26
`;

/** Any other version would be sent to a store before it may play. */
const appVersion = '14';

/** The column of texts for each language; Indonesian goes by two codes. Players of all others hear English. */
const columns = {
  ar: 'arab',
  da: 'danish',
  de: 'german',
  en: 'english',
  es: 'spain',
  fr: 'france',
  id: 'indonesia',
  in: 'indonesia',
  pt: 'portugal',
  ru: 'russian',
  tr: 'turkey',
  vi: 'yuenan',
  zh: 'china',
};

export const configuration: Record<string, Page> = Object.fromEntries(
  paths
    .trim()
    .split(/\s+/)
    .map((path) => [`/${path}.json`, ({ world }) => json(describe(world))]),
);

function describe({ http, settings }: World): Record<string, string | number> {
  const { hostname, port } = new URL(http);
  const servers = [1, 2, 3, 4, 5, 6, 7].flatMap((place) => [
    [`ip${place}`, hostname],
    [`po${place}`, port],
  ]);
  // The speaker goes by his language, so that the device knows which of its voices to take.
  const voices = Object.entries(columns).map(([language, column]) => [
    language,
    `${language}|${column}|system|${language}|system`,
  ]);
  return {
    ...Object.fromEntries(servers),
    ...Object.fromEntries(voices),
    anver: appVersion,
    iosver: appVersion,
    loginType: settings.loginType,
    logintesturl: `${http}/login-page`,
    logintestai: 'local',
    shengwangChannel: 'local',
    xsollaPayUrl: `${http}/pay/`,
    // This server holds a wheel and a sale every week, and rewards invitations every day.
    recurringEvents: 1,
    ...settings.configuration,
  };
}
