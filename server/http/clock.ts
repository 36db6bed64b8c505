import { json, type Page } from './page';

/** The game sets its own clock by this one before it begins. */
export const clock: Page = ({ world }) =>
  json({ now: Math.floor(world.clock.now()), speed: world.clock.speed });
