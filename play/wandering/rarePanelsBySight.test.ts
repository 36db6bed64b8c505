/*
 * Takes the tour of rare panels as a player who sees.
 */
import { tourOfRarePanels } from './tour';

tourOfRarePanels('by sight');
