/** What the tools need of files, beyond Node.js 20. */
import { existsSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';

/** Leaves a file alone whose text stays the same, and never shows half of a new one to others who read it. */
export function writeChanged(file: string, text: string): void {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  const half = `${file}.${process.pid}`;
  writeFileSync(half, text);
  renameSync(half, file);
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
