/** Versions are whole numbers between dots; below zero means that the server's is newer. */
export function compareVersions(local: string, server: string): number {
  const parts = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10));
  const [own, other] = [parts(local), parts(server)];
  for (const [place, part] of own.entries()) {
    const difference = part - (other[place] ?? 0);
    if (difference !== 0) return difference;
  }
  return other.length > own.length ? -1 : 0;
}
