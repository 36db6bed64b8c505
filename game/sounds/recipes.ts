/**
 * Every sound of the game, written down as a recipe and made when it is first heard.
 *
 * A recipe is layers joined by "+": a source, its pitch in Hz (300-900 glides), ":" its length in ms, then,
 * where wanted, "~" swellings a second, "x3/90" three times every 90 ms, "@" its start, "%" its share of the
 * loudness. Sources: s sine, t triangle, q square, w sawtooth; n noise around the pitch, l below it, h above it.
 * Small letters are struck and fall at once, capitals are held.
 * After the layers: "=500" the event ends after 500 ms, "/900" it is a loop of 900 ms; L, R, L>R, R>L the ear;
 * "%50" half as loud as its family; "Revive@1000" tells the game when 1,000 ms have passed.
 *
 * Indented names follow the beginning above them. "*" is any text, the rest as in regular expressions;
 * the first name that fits counts. What an object's state picks follows the event's name after a colon.
 * How far a new sound is heard goes by its name, too: see the families in `rules.ts`.
 */
import { battle } from './battle';
import { cues } from './cues';
import { enemies } from './enemies';
import { maps } from './maps';
import { music } from './music';
import { player } from './player';
import { rules } from './rules';
import { weapons } from './weapons';

export const sounds = [cues, weapons, player, battle, enemies, maps, music, rules].join('\n');
