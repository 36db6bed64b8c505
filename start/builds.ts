/** What the builds claim to be, whatever machine they run on. */
import { BuildChannel } from '../game/config/buildChannels';
import type { BuildProfile } from '../platform/platform';

/** For Hong Kong one pays through a web page, so that buying works without a shop's app. */
export const phone: BuildProfile = {
  system: 'android',
  page: false,
  serverSelect: 0,
  hotUpdataSele: BuildChannel.hongKong,
  LoginSelect: 1,
  gamechannel: 2,
};

/** The same with the developers' tools. */
export const developers: BuildProfile = { ...phone, serverSelect: 1 };

/** For browsers on a desktop: by sight at first, without the phone's services. */
export const desktopPage: BuildProfile = { ...phone, system: 'windows', page: true, lan: 'en' };
