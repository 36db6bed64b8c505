/*
 * Takes the tour of occasions as a player who listens.
 */
import { tourOfOccasions } from './tour';

tourOfOccasions('by ear');
