import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestContext } from 'node:test';

/** Takes a test into an empty folder until its end, and answers where it was before. */
export function enterNewFolder(t: TestContext): string {
  const [home, folder] = [process.cwd(), mkdtempSync(join(tmpdir(), 'tools-'))];
  t.after(() => {
    process.chdir(home);
    rmSync(folder, { recursive: true });
  });
  process.chdir(folder);
  return home;
}
