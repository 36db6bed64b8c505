/** Everything that the server offers besides the game itself, and who may ask for it. */
import type { IncomingMessage, Server } from 'node:http';
import { largestClip } from '../voice/clipStore';
import type { World } from '../world';
import { cheats } from './cheats';
import { fetchClip, storeClip } from './clips';
import { clock } from './clock';
import { configuration } from './config';
import { invite } from './invite';
import { languageFor } from './language';
import { login, loginPage } from './login';
import type { Page, Reply } from './page';
import { payment } from './payment';
import { update } from './update';

/** A path that ends with a slash takes what follows it as its own. */
const pages: Record<string, Page> = {
  ...configuration,
  '/login-page': loginPage,
  '/login': login,
  '/clock': clock,
  '/clip': storeClip,
  '/clip/': fetchClip,
  '/invite': invite,
  '/pay/': payment,
  '/test/exectest': cheats,
  '/update/': update,
};

const notFound: Reply = { status: 404, type: 'text/plain', body: 'Not found' };
const tooLarge: Reply = { status: 413, type: 'text/plain', body: 'Too large' };
const failed: Reply = { status: 500, type: 'text/plain', body: 'The server could not do that' };

/** Answers a request that comes from nowhere, or from a port. */
export function visit(
  world: World,
  address: string,
  method = 'GET',
  body: Uint8Array = new Uint8Array(),
  language = languageFor(),
): Reply {
  if (!URL.canParse(address, world.http)) return notFound;
  const { pathname, searchParams: query } = new URL(address, world.http);
  const folder = pathname.slice(0, pathname.indexOf('/', 1) + 1);
  const page = pages[pathname] ?? pages[folder];
  const rest = pathname.slice(folder.length);
  return page?.({ world, method, rest, query, body, language }) ?? notFound;
}

/** Programs that aren't pages have no origin. */
export function isOwnPage({ http, settings }: World, origin?: string): boolean {
  return origin === undefined || origin === http || settings.pages.includes(origin);
}

/** A foreign site can lead its own name to this machine; its pages would then count as ours. */
function isOwnName(world: World, host = ''): boolean {
  const { port } = new URL(world.http);
  return ['127.0.0.1', 'localhost'].some((name) => host === `${name}:${port}`);
}

/**
 * A picture or a link on a foreign page names no origin, though the browser says that it comes from elsewhere.
 * Any other page may be reached that way; the cheats change an account by a mere address.
 */
function isCheatFromElsewhere(world: World, { url = '/', headers }: IncomingMessage): boolean {
  const isFromElsewhere = headers.origin === undefined && /-site$/.test(String(headers['sec-fetch-site']));
  return (
    isFromElsewhere && URL.canParse(url, world.http) && pages[new URL(url, world.http).pathname] === cheats
  );
}

export function servePages(http: Server, world: World): void {
  http.on('request', async (request, response) => {
    const { url = '/', method, headers } = request;
    const { origin } = headers;
    if (
      !isOwnName(world, headers.host) ||
      !isOwnPage(world, origin) ||
      isCheatFromElsewhere(world, request)
    ) {
      response.writeHead(403).end();
      return;
    }
    if (origin !== undefined) {
      response.setHeader('Access-Control-Allow-Origin', origin);
      response.setHeader('Access-Control-Allow-Headers', 'c_type, ai, Content-Type');
    }
    response.setHeader('Vary', 'Origin');
    if (method === 'OPTIONS') {
      response.writeHead(204).end();
      return;
    }
    const posted = await bodyOf(request);
    const language = languageFor(headers['accept-language']);
    const reply = posted ? orFailed(() => visit(world, url, method, posted, language)) : tooLarge;
    const { status = 200, type, body } = reply;
    response.writeHead(status, { 'Content-Type': type, 'Cache-Control': 'no-store' }).end(body);
  });
}

/** A fault in one page must not end the game for everybody. */
function orFailed(answer: () => Reply): Reply {
  try {
    return answer();
  } catch (error) {
    console.error(error);
    return failed;
  }
}

/** Null when it breaks off, or is larger than the largest thing that the server takes. */
async function bodyOf(request: IncomingMessage): Promise<Uint8Array | null> {
  const pieces: Buffer[] = [];
  let length = 0;
  try {
    for await (const piece of request) {
      length += piece.length;
      if (length <= largestClip) pieces.push(piece);
    }
  } catch {
    return null;
  }
  return length <= largestClip ? Buffer.concat(pieces) : null;
}
