/** The small services that many screens share, under one name. */
export * as commonUtils from './common';
