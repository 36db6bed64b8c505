/** The 3D audio engine: objects with places, events with ends and markers. */
import type { Ends } from '../ends';
import type { AudioEngine, NativeHost } from '../types';

/** Ends and markers are reported through the host, in later tasks. */
export declare function createAudioEngine(ends: Ends, host: NativeHost, recipes: string): AudioEngine;
