/** Pages for people, and answers for programs. */
import type { World } from '../world';
import type { Language } from './language';

interface Visit {
  world: World;
  method: string;
  /** What follows the page's own path. */
  rest: string;
  query: URLSearchParams;
  /** What was posted. */
  body: Uint8Array;
  language: Language;
}

export interface Reply {
  status?: number;
  type: string;
  body: string | Uint8Array;
}

export type Page = (visit: Visit) => Reply | null;

export function json(value: unknown): Reply {
  return { type: 'application/json', body: JSON.stringify(value) };
}

/** Text that is safe to stand in a page. */
class Html {
  constructor(readonly text: string) {}
}

const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

/** Whatever is put in is shown as it is, never read as part of the page. */
export function html(pieces: TemplateStringsArray, ...values: (string | number | Html)[]): Html {
  const safe = values.map((value) =>
    value instanceof Html ? value.text : String(value).replace(/[&<>"']/g, (sign) => signs[sign]),
  );
  return new Html(String.raw({ raw: pieces }, ...safe));
}

export function page({ code }: Language, title: string, content: Html): Reply {
  const { text } = html`<!doctype html>
<html lang="${code}" dir="${code === 'ar' ? 'rtl' : 'ltr'}">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>
      :root { color-scheme: dark; color: #f7f4ec; background: #0b0e14; font: 1.35rem/1.5 system-ui, sans-serif; }
      body { max-width: 30rem; margin: auto; padding: 2rem 1.25rem; }
      input, button { box-sizing: border-box; width: 100%; padding: 0.75rem; margin: 0.5rem 0 1.25rem; font: inherit; }
      button { border: 2px solid transparent; color: #16130a; background: #ffd23f; }
      :focus-visible { outline: 4px solid #ffd23f; outline-offset: 4px; }
    </style>
  </head>
  <body>
    <main>
      <h1>${title}</h1>
      ${content}
    </main>
  </body>
</html>
`;
  return { type: 'text/html; charset=utf-8', body: text };
}
