/**
 * Proofs of purchases that the phone's own store has reported and nobody has taken: it may report before the login, or
 * while another plays than the one who has paid. So they wait on the device, over any restart.
 */
import { platform } from '../../../platform/platform';

const key = 'iosReceipts';

export function leaveReceipt(proof: string): void {
  store([...stored().filter((other) => other !== proof), proof]);
}

/** The oldest first. */
export function takeReceipts(): string[] {
  const proofs = stored();
  store([]);
  return proofs;
}

function store(proofs: readonly string[]): void {
  platform.storage.set(key, JSON.stringify(proofs));
}

/** Nothing that the device holds by mistake may stop the login. */
function stored(): string[] {
  try {
    const proofs: unknown[] = [JSON.parse(platform.storage.get(key) ?? '[]')].flat();
    return proofs.filter((proof) => typeof proof === 'string');
  } catch {
    return [];
  }
}
