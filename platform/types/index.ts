/**
 * What the game may ask of the layer beneath it. Everything here is a plain type;
 * the components that the game extends or adds are classes, exported by `platform.ts`.
 */
export type * from './assets';
export type * from './device';
export type * from './events';
export type * from './geometry';
export type * from './input';
export type * from './network';
export type * from './nodes';
export type * from './physics';
export type * from './platform';
export type * from './sound';
export type * from './time';
export type * from './update';
