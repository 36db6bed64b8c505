/** Takes the recording of a voice message, and hands it to whoever names its id. */
import type { Page } from './page';

export const storeClip: Page = ({ world, method, body }) => {
  if (method !== 'POST' || body.length === 0) return null;
  return { type: 'text/plain', body: world.clips.add(body) };
};

export const fetchClip: Page = ({ world, rest }) => {
  const clip = world.clips.get(rest);
  // What a player has sent must never be shown as a page.
  return clip ? { type: 'application/octet-stream', body: clip } : null;
};
