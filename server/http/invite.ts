/*
 * Counts a visit for the account whose id the query names and greets the visitor in that host's
 * name; without a matching account it answers null and counts nothing.
 */
import { invited, setInvited } from '../features/invite';
import { reach } from '../player';
import { html, type Page, page } from './page';

/** Where an invitation leads; every visit counts as one invited player. */
export const invite: Page = ({ world, query, language }) => {
  const host = [...world.accounts.values()].find(({ id }) => String(id) === query.get('id'));
  if (!host) return null;
  const player = reach(world, host);
  setInvited(player, invited(player) + 1);
  const { say } = language;
  return page(language, say('invited'), html`<p>${say('invitation', host.name || say('friend'))}</p>`);
};
