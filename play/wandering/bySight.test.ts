/*
 * Runs the shared tour by sight, apart from that by ear.
 */
import { tour } from './tour';

tour('by sight');
