/** The device's own services, simulated for the build that the profile claims to be. */
import type { Ends } from '../ends';
import type { BuildProfile, NativeHost } from '../types';

export declare function createHost(profile: BuildProfile, ends: Ends): NativeHost;
