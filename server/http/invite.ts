import { invited, setInvited } from '../features/invite';
import { reach } from '../player';
import { html, type Page, page } from './page';

/** Where an invitation leads; every visit counts as one invited player. */
export const invite: Page = ({ world, query }) => {
  const host = [...world.accounts.values()].find(({ id }) => String(id) === query.get('id'));
  if (!host) return null;
  const player = reach(world, host);
  setInvited(player, invited(player) + 1);
  return page('You are invited', html`<p>${host.name || 'A friend'} would like to play with you.</p>`);
};
