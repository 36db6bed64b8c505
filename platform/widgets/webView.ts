import { platform } from '../current';
import { Component } from '../nodes/component';
import { markChanged } from '../nodes/stage';

/** Shows a page of the web inside the game, and hears what the page hands back. */
export class WebView extends Component {
  #address = '';
  readonly #schemes = new Map<string, (url: string) => void>();
  readonly #readers: ((text: string, origin: string) => void)[] = [];

  get address(): string {
    return this.#address;
  }

  /** Only pages of the web: any other kind of address could run inside the game itself. */
  open(address: string): void {
    if (!/^https?:\/\//i.test(address)) {
      platform.log(`No page of the web: ${address.slice(0, 80)}`);
      return;
    }
    this.#address = address;
    markChanged(this.node);
  }

  /** Addresses of this scheme are handed to `run`, not opened. */
  onScheme(scheme: string, run: (url: string) => void): void {
    this.#schemes.set(scheme, run);
  }

  onMessage(run: (text: string, origin: string) => void): void {
    this.#readers.push(run);
  }

  /** A message from a page. On a phone the opened page would have gone to an address of the game's scheme. */
  receive(text: string, origin: string): void {
    for (const run of this.#readers) run(text, origin);
    if (originOf(this.#address) !== origin.toLowerCase()) return;
    for (const [scheme, run] of this.#schemes)
      run(text.startsWith(`${scheme}:`) ? text : `${scheme}://${text}`);
  }
}

/** As browsers tell it: without the port that is usual anyway. */
function originOf(address: string): string {
  const [origin = ''] = address.toLowerCase().match(/^https?:\/\/[^/?#]+/) ?? [];
  return origin.replace(/^(https:.*):443$|^(http:.*):80$/, '$1$2');
}
