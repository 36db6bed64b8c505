/** A player who does as the guide says. */
import type { Player } from '../driver/player';

/** Longer than the guide ever speaks. Meanwhile a finger finds nothing. */
const longestSpeech = 40;

/** Lets the guide finish. */
export async function listensTo(player: Player, words: string): Promise<string> {
  const { speech = '' } = await player.hears(words);
  await player.wait(longestSpeech);
  return speech;
}

/** He hears it out, and looks for the top bar's item that it names, or for these items, or takes the one that he is on. */
async function follows(player: Player, words: string, ...items: string[]): Promise<void> {
  const inTopBar = /until you hear ([^,]+),/.exec(await listensTo(player, words))?.[1];
  if (inTopBar) await player.goTo(inTopBar);
  else if (items.length > 0) await player.choose(...items);
  else {
    await player.hears('You are already on it');
    await player.doubleTap();
  }
}

/** From his new role into his first battle. */
export async function isShownAround(player: Player): Promise<void> {
  await player.choose('Enter the game');
  await follows(player, 'Welcome!');
  await follows(player, 'These are your achievements');
  await follows(player, 'This is the guide book');
  await follows(player, 'Each entry here explains one thing');
  await follows(player, 'time for your first battle');
  await follows(player, 'Find the chapters', 'Chapters');
  await follows(player, 'These are the chapters');
  await follows(player, 'These are the stages');
  await follows(player, 'In battle, tap the right half', 'Normal battle');
}

/** From the main menu on, after his first victory. */
export async function toursHisBase(player: Player): Promise<void> {
  await follows(player, 'Your weapons can become stronger');
  await follows(player, 'This is your base', 'Loadout');
  await follows(player, 'the weapons that you carry', 'Long-range gun');
  await follows(player, 'all the guns for this place');
  await follows(player, 'the gun with its parts', 'Muzzle');
  await follows(player, 'Here you upgrade the part');
  await follows(player, 'Open the arsenal', 'Arsenal');
  await follows(player, 'This is the arsenal', 'Production');
  await follows(player, 'what you can make');
  await follows(player, 'which materials it needs');
  await follows(player, 'Open the training base', 'Training base', 'Basic training');
  await follows(player, 'Training makes you stronger', 'Strength');
  await listensTo(player, 'That was the tour of your base');
}
