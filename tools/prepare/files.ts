/** What the tools need of files, beyond Node.js 20. */
import { existsSync, readdirSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';

/** Leaves a file alone whose text stays the same, and never shows half of a new one to others who read it. */
export function writeChanged(file: string, text: string): void {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  const half = `${file}.${process.pid}`;
  writeFileSync(half, text);
  renameSync(half, file);
}

/** Whether results are newer than their sources, and than the installed packages that have made them. */
export function areCurrent(results: string[], sources: string[]): boolean {
  const changed = (file: string) => (existsSync(file) ? statSync(file).mtimeMs : 0);
  // npm writes this list with every installation.
  const newest = Math.max(...[...sources, 'node_modules/.package-lock.json'].map(changed));
  return results.every((result) => changed(result) > newest);
}

/** Understands "folder/*.end", also with "**" as the last folder for all below it; with forward slashes. */
export function globSync(pattern: string): string[] {
  const star = pattern.indexOf('*');
  const folder = pattern.slice(0, star - 1);
  const deep = pattern.startsWith('**/', star);
  const end = pattern.slice(pattern.lastIndexOf('*') + 1);
  return readdirSync(folder, { recursive: deep })
    .map((file) => `${folder}/${String(file).replaceAll('\\', '/')}`)
    .filter((file) => file.endsWith(end));
}
