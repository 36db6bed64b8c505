/*
 * Takes the tour of rare panels as a player who listens.
 */
import { tourOfRarePanels } from './tour';

tourOfRarePanels('by ear');
