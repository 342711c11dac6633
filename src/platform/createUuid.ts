import { randomUUID } from 'expo-crypto';

/** A new id that no other device makes, and that sorts after those made before (UUID version 7). */
export function createUuid(): string {
  const time = Date.now().toString(16).padStart(12, '0');
  // Keep only the digits after the version: the time and the version 7 replace the others.
  const random = randomUUID().slice(15);
  return `${time.slice(0, 8)}-${time.slice(8)}-7${random}`;
}
