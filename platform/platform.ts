/** The layer's public face: the game imports this file and nothing else of `platform/`. */
export * from './assets/content';
export { platform } from './current';
export { Component } from './nodes/component';
export * from './types';
export * from './widgets';
