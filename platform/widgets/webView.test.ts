/*
 * Opens addresses in a headless game and plays the page's part by calling `receive`. One list
 * collects what both kinds of listeners hear, so it shows the order as well as the number of
 * calls.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startTestGame } from '../headless/testGame';
import { WebView } from '../widgets';

test('only pages of the web are opened, and only the opened one may end the login of a phone', async () => {
  const game = await startTestGame({ scenes: { main: { name: 'main', webView: true } } });
  const view = game.root.component(WebView) as WebView;
  const heard: string[] = [];
  view.onScheme('login', (url) => heard.push(url));
  view.onMessage((text, origin) => heard.push(`${origin} ${text}`));
  for (const address of ['javascript:alert(1)', 'data:text/html,x', 'file:///etc/passwd', '']) {
    view.open(address);
    assert.equal(view.address, '');
  }
  view.open('https://login.example:8443/start?x=1');
  view.receive('x?account=a&ticket=b', 'https://elsewhere.example');
  view.receive('x?account=a&ticket=b', 'https://login.example:8443');
  assert.deepEqual(heard, [
    'https://elsewhere.example x?account=a&ticket=b',
    'https://login.example:8443 x?account=a&ticket=b',
    'login://x?account=a&ticket=b',
  ]);
  for (const [address, origin] of [
    ['https://login.example:443/start', 'https://login.example'],
    ['http://Login.example:80', 'http://login.example'],
  ]) {
    // The listeners stay for both rounds, so only the list is emptied.
    heard.length = 0;
    view.open(address);
    view.receive('x?account=a&ticket=b', `${origin}:8080`);
    view.receive('x?account=a&ticket=b', origin);
    // Port 8080 is another origin; the usual port counts as none.
    assert.equal(heard.filter((text) => text.startsWith('login:')).length, 1, address);
  }
});
