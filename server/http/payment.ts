import { findOrder, pay } from '../features/recharge';
import { html, type Page, page } from './page';

/** Stands in for a payment service: one button pays the order. */
export const payment: Page = ({ world, method, rest: orderId, language }) => {
  if (method === 'POST') pay(world, orderId);
  const order = findOrder(world, orderId);
  if (!order) return null;
  const { say } = language;
  const { card, count, price, paid } = order;
  const goods = card ? say(card) : say('diamonds', count);
  // The game has opened this page in a tab of its own, and waits behind it.
  const wayBack = html`<button type="button" ${paid ? 'autofocus' : ''} aria-describedby="about" onclick="window.close()">${say(paid ? 'back' : 'leave')}</button>
      <p>${say('orClose')}</p>`;
  if (paid) return page(language, say('paid'), html`<p id="about">${say('thanks', goods)}</p>${wayBack}`);
  return page(
    language,
    say('paying'),
    html`<p id="about">${say('playMoney', goods)}</p>
      <form method="post"><button autofocus aria-describedby="about">${say('pay', price)}</button></form>
      ${wayBack}`,
  );
};
