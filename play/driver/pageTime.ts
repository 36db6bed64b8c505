/**
 * Time for a page in a real browser and for its server. It moves only while somebody waits, and not before everything
 * that is under way has arrived: a slow machine takes longer, and plays the same game.
 */
import { setTimeout } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import type { FakeClock } from '../../platform/headless/clock';
import type { GameServer } from '../../server/server';
import type { Wait } from './time';

/** One frame, and the longest that the game takes whole. */
const stepMs = 50;

/** Call it before the page is loaded. The server runs by the given clock, and has no other client. */
export async function holdTime(page: Page, server: GameServer, clock: FakeClock): Promise<Wait> {
  const frames = { server: 0, client: 0 };
  let loading = 0;
  let isCut = false;
  page.on('request', () => loading++);
  page.on('requestfinished', () => loading--);
  page.on('requestfailed', () => loading--);
  page.on('websocket', (socket) => {
    socket.on('framesent', () => frames.server++);
    socket.on('framereceived', () => frames.client++);
    socket.on('close', () => {
      isCut = true;
    });
  });
  // What was under way when a connection ended never arrives, and the counts say nothing from then on.
  const isUnderWay = (to: keyof typeof frames) =>
    !isCut && server.log.filter((frame) => frame.to === to).length !== frames[to];
  await page.clock.pauseAt(clock.now());

  let stepping: Promise<void> | null = null;
  async function step(): Promise<void> {
    await Promise.all([page.clock.fastForward(stepMs), clock.move(stepMs)]);
    while (loading > 0 || isUnderWay('server') || isUnderWay('client')) await setTimeout(1);
    stepping = null;
  }

  return async (seconds) => {
    const until = clock.now() + seconds * 1000;
    while (clock.now() < until) {
      stepping ??= step();
      await stepping;
    }
  };
}
