/*
 * Runs the shared tour by ear, apart from that by sight.
 */
import { tour } from './tour';

tour('by ear');
