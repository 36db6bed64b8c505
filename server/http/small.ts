/** The small services: the time, an invitation, a payment. */
import { findOrder, pay } from '../features/recharge';
import { html, json, type Page, page } from './page';

/** The game sets its own clock by this one before it begins. */
export const clock: Page = ({ world }) =>
  json({ now: Math.floor(world.clock.now()), speed: world.clock.speed });

/** Every visit counts as one invited player. */
export const invite: Page = ({ world, query }) => {
  const host = [...world.accounts.values()].find(({ id }) => String(id) === query.get('id'));
  if (!host) return null;
  host.invited += 1;
  return page('You are invited', html`<p>${host.name || 'A friend'} would like to play with you.</p>`);
};

export const payment: Page = ({ world, method, rest: orderId }) => {
  if (method === 'POST') pay(world, orderId);
  const order = findOrder(world, orderId);
  if (!order) return null;
  if (order.paid) return page('Paid', html`<p>Thank you. You can go back to the game.</p>`);
  return page('Pay', html`<form method="post"><button>Pay ${order.price}</button></form>`);
};
