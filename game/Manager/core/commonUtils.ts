/**
 * The small services that many screens share, as `commonUtils`.
 * What these services need themselves imports them singly, or there would be a circle.
 */
export * from './common/atlases';
export * from './common/chance';
export * from './common/clipboard';
export * from './common/days';
export * from './common/desktop';
export * from './common/labels';
export * from './common/languages';
export * from './common/leftTime';
export * from './common/names';
export * from './common/recent';
export * from './common/settings';
export * from './common/soundBanks';
export * from './common/switches';
