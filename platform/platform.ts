/** The layer's public face: the game imports this file and nothing else of `platform/`. */
export * from './assets/content';
export { platform } from './current';
export { speakingTime } from './ends/speakingTime';
export { attempt } from './errors';
export { Component } from './nodes/component';
export * from './types';
export * from './widgets';

/** Free properties that features keep on nodes; each feature merges its own into this interface. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface NodeProperties {}
