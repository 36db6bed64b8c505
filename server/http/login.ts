/** The page on which a player says who he is. It hands the game a ticket that the server takes. */
import { html, json, type Page, page } from './page';

/** Where the game finds the page. */
export const loginPage: Page = ({ world }) => json({ data: `${world.http}/login` });

/** Clients read the answer by its signs, so a name must do without them. */
const allowed = '[A-Za-z0-9_.\\-]{1,24}';

export const login: Page = ({ world, language }) =>
  page(
    language,
    language.say('logIn'),
    html`<form data-pages="${JSON.stringify(world.settings.pages)}">
        <label for="name">${language.say('name')}</label>
        <input id="name" dir="ltr" required autocomplete="username" autocapitalize="none" spellcheck="false"
          pattern="${allowed}" aria-describedby="rule" />
        <p id="rule">${language.say('nameRule')}</p>
        <button>${language.say('play')}</button>
      </form>
      <script>
        const form = document.querySelector('form');
        const isInGame = window.parent !== window;
        // The game names the page's frame after what its own address asks, which may name the player.
        if (isInGame) form.elements.name.value = new URLSearchParams(window.name).get('account') ?? '';
        else form.elements.name.focus();
        // Browsers keep a page within a page from taking the keyboard by itself.
        addEventListener('focus', () => form.elements.name.focus());
        form.addEventListener('submit', (event) => {
          event.preventDefault();
          const name = form.elements.name.value;
          const result = 'velkwebview://login?account=' + name + '&ticket=local-' + name;
          // Inside the game's page the game hears a message; an app listens for the address.
          if (!isInGame) location.href = result;
          else for (const origin of JSON.parse(form.dataset.pages)) window.parent.postMessage(result, origin);
        });
      </script>`,
  );
