/*
 * Takes the tour of occasions as a player who sees.
 */
import { tourOfOccasions } from './tour';

tourOfOccasions('by sight');
