import { findOrder, pay } from '../features/recharge';
import { html, type Page, page } from './page';

/** Stands in for a payment service: one button pays the order. */
export const payment: Page = ({ world, method, rest: orderId }) => {
  if (method === 'POST') pay(world, orderId);
  const order = findOrder(world, orderId);
  if (!order) return null;
  if (order.paid) return page('Paid', html`<p>Thank you. You can go back to the game.</p>`);
  return page('Pay', html`<form method="post"><button>Pay ${order.price}</button></form>`);
};
