/** Bytes as the browser's own functions take them: in memory that isn't shared between threads, as none here is. */
export type Bytes = Uint8Array<ArrayBuffer>;

/** Null for every kind of failure, also for an answer that breaks off. */
export async function fetchBytes(address: string, request?: RequestInit): Promise<Uint8Array | null> {
  try {
    const answer = await fetch(address, request);
    return answer.ok ? new Uint8Array(await answer.arrayBuffer()) : null;
  } catch {
    return null;
  }
}
