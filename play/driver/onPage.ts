/** Listens to the game that runs in a browser's page. */
import type { Page } from 'playwright-core';

/** Waits until something that holds these words has been said. */
export async function pageHears(page: Page, speech: string): Promise<void> {
  await page.waitForFunction((text) => window.heard?.some((one) => one.speech?.includes(text)), speech);
}
