/** Files by pattern; Node.js 20 has no `glob` of its own. */
import { readdirSync } from 'node:fs';

/** Understands "folder/**" + "/*.end" and "folder/*.end", with forward slashes. */
export function globSync(pattern: string): string[] {
  const star = pattern.indexOf('*');
  const folder = pattern.slice(0, star - 1);
  const deep = pattern.startsWith('**/', star);
  const end = pattern.slice(pattern.lastIndexOf('*') + 1);
  return readdirSync(folder, { recursive: deep })
    .map((file) => `${folder}/${String(file).replaceAll('\\', '/')}`)
    .filter((file) => file.endsWith(end));
}
