/** Bytes as the browser's own functions take them: in memory that isn't shared between threads, as none here is. */
export type Bytes = Uint8Array<ArrayBuffer>;

/** A line that brings nothing for so long has stalled. A slow one may take as long as it likes. */
const stalledMs = 20_000;

/** Null for every kind of failure, also for an answer that breaks off or stalls. */
export async function fetchBytes(address: string, request?: RequestInit): Promise<Uint8Array | null> {
  const line = new AbortController();
  const startWatch = () => setTimeout(() => line.abort(), stalledMs);
  let watch = startWatch();
  const watched = new TransformStream({
    transform(piece, rest) {
      clearTimeout(watch);
      watch = startWatch();
      rest.enqueue(piece);
    },
  });
  try {
    const { ok, body } = await fetch(address, { signal: line.signal, ...request });
    return ok ? new Uint8Array(await new Response(body?.pipeThrough(watched)).arrayBuffer()) : null;
  } catch {
    return null;
  } finally {
    clearTimeout(watch);
  }
}
