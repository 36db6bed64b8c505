import { findOrder, pay } from '../features/recharge';
import { html, type Page, page } from './page';

/** The game has opened this page in a tab of its own, and waits behind it. */
const wayBack = (words: string, isFirst = false) =>
  html`<button type="button" ${isFirst ? 'autofocus' : ''} aria-describedby="about" onclick="window.close()">${words}</button>
      <p>Or close this tab: the game is waiting in the one that you came from.</p>`;

/** Stands in for a payment service: one button pays the order. */
export const payment: Page = ({ world, method, rest: orderId }) => {
  if (method === 'POST') pay(world, orderId);
  const order = findOrder(world, orderId);
  if (!order) return null;
  if (order.paid) {
    const thanks = html`<p id="about">Thank you. You have bought ${order.what}, and no real money has moved.</p>`;
    return page('Paid', html`${thanks}${wayBack('Back to the game', true)}`);
  }
  return page(
    'Pay with play money',
    html`<p id="about">You are buying ${order.what}. This is only a game: no real money moves, and nothing is asked of you.</p>
      <form method="post"><button autofocus aria-describedby="about">Pay ${order.price}</button></form>
      ${wayBack('Back to the game without buying')}`,
  );
};
