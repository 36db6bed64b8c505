/** The first part of every command: makes what is derived from the repository's own files. */
import { indexGame } from './prepare/gameIndex';
import { cutPictures } from './prepare/pictures';
import { compileSchemas } from './prepare/schemas';
import { joinTexts } from './prepare/texts';

compileSchemas();
await joinTexts();
await cutPictures();
indexGame();
