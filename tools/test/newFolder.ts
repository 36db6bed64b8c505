import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestContext } from 'node:test';

/** An empty folder, which goes when the test has ended. */
export function newFolder(t: TestContext): string {
  const folder = mkdtempSync(join(tmpdir(), 'test-'));
  t.after(() => rmSync(folder, { recursive: true }));
  return folder;
}

/** Takes a test into a new folder until its end, and answers where it was before. */
export function enterNewFolder(t: TestContext): string {
  const home = process.cwd();
  // This comes before the folder is deleted: Windows keeps one in which a process stands.
  t.after(() => process.chdir(home));
  process.chdir(newFolder(t));
  return home;
}
