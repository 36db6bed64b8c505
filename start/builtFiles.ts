/** The files that a build brings along on the device. */

/** This build's version, and where newer ones lie: the list against which an update is made. */
export function builtFiles(server: string): Map<string, Uint8Array> {
  const list = { version: '1.0.0', address: `${server}/update/`, searchPaths: [], files: [] };
  return new Map([['project.manifest', new TextEncoder().encode(JSON.stringify(list))]]);
}
