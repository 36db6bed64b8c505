/** The small services that many screens share. All import them as `commonUtils`, but for what they stand on themselves. */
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
