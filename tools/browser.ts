/** The browser in which tests and measurements run. */
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, extname, join } from 'node:path';
import type { Browser, Page } from 'playwright-core';

export const missingBrowser =
  'Please install Chromium, Google Chrome or Microsoft Edge, or set CHROMIUM to the path of one: some tests play in a browser.';

const names = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
  'chrome',
  'chrome.exe',
];
const usualPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
  'C:\\Program Files\\Microsoft\\Edge\\Application\\msedge.exe',
];

/** The path in CHROMIUM, else the first browser on PATH, else one in its usual place. */
export function findBrowser(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = folders.flatMap((folder) => names.map((name) => join(folder, name)));
  return [...onPath, ...usualPlaces].find(isProgram);
}

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Installs Debian's Chromium where that is allowed, else downloads one; says whether it worked. */
export function installBrowser(): boolean {
  const run = (command: string, ...given: string[]) =>
    spawnSync(command, given, {
      stdio: 'inherit',
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    }).status === 0;
  const apt = (...given: string[]) => run('apt-get', '--quiet', '--yes', ...given);
  const isDebian = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (isDebian && apt('update') && apt('install', '--no-install-recommends', 'chromium')) return true;
  return run(process.execPath, 'node_modules/playwright-core/cli.js', 'install', '--no-shell', 'chromium');
}

/** A browser without a window, which lets pages speak and sound from the start. */
export async function openBrowser(...switches: string[]): Promise<Browser> {
  const { chromium } = await import('playwright-core');
  // The second is the one that `installBrowser` downloads.
  const executablePath = findBrowser() ?? chromium.executablePath();
  if (!isProgram(executablePath)) throw new Error(missingBrowser);
  return chromium.launch({
    executablePath,
    args: [
      '--disable-quic',
      '--autoplay-policy=no-user-gesture-required',
      // The game begins in the browser's language, and the tests know its English words.
      '--accept-lang=en-US',
      ...switches,
    ],
    // A player's browser has them, and they take their width from the page.
    ignoreDefaultArgs: ['--hide-scrollbars'],
  });
}

/** Runs a piece of the project's code, imports and styles included, in a page of its own. */
export async function openCode(browser: Browser, contents: string): Promise<Page> {
  const { build } = await import('esbuild');
  const bundle = await build({
    stdin: { contents, resolveDir: '.', loader: 'ts' },
    bundle: true,
    write: false,
    outdir: 'build',
    target: 'es2022',
    format: 'esm',
    // The type that players get, for a machine's own may be wider or narrower.
    loader: { '.woff2': 'dataurl' },
  });
  const page = await browser.newPage({ viewport: { width: 1450, height: 700 } });
  // Browsers give storage only to pages with an address.
  await page.route('http://localhost/', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!doctype html><title>Test</title>' }),
  );
  await page.goto('http://localhost/');
  const stylesFirst = [...bundle.outputFiles].sort((one, other) =>
    extname(one.path).localeCompare(extname(other.path)),
  );
  for (const { path, text } of stylesFirst) {
    if (path.endsWith('.css')) await page.addStyleTag({ content: text });
    else
      await page.evaluate(
        (code) => import(URL.createObjectURL(new Blob([code], { type: 'text/javascript' }))),
        text,
      );
  }
  return page;
}
