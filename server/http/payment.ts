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
  // A key that is still held from the game pays nothing, but the arrows go on scrolling.
  const form = html`<form method="post">
    <button aria-describedby="about" onkeydown="return !event.repeat || !/^(Enter| )$/.test(event.key)">${say('pay', price)}</button>
  </form>`;
  // The game has opened this page in a tab of its own, and waits behind it. In Safari, the Tab key passes over buttons
  // without a tabindex.
  return page(
    language,
    say(paid ? 'paid' : 'paying'),
    html`<p id="about">${say(paid ? 'thanks' : 'playMoney', goods)}</p>
      ${paid ? '' : form}
      <button type="button" tabindex="0" aria-describedby="about" onclick="window.close()">${say(paid ? 'back' : 'leave')}</button>
      <p>${say('orClose')}</p>
      <script>
        // Orca reads a page to its end unless the address names a part of it. Until then it keeps the keys from the game,
        // and takes the focus back from a button that was reached by Tab.
        history.replaceState(null, '', '#pay');
        const button = document.querySelector('button');
        // Tab and Enter, which leave the page once it has the focus, would pay before.
        if (button.form) button.tabIndex = -1;
        // Orca misses an earlier focus. Quick hands may have moved on by then.
        setTimeout(() => {
          button.tabIndex = 0;
          document.querySelector(':focus') ?? button.focus();
        }, 500);
      </script>`,
  );
};
