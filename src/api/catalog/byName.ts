import type { NamedRecord } from '../records/vehicles';

const ENGLISH = /^[a-z\d -]*$/i;

/** Made once: on a phone `localeCompare`, which makes one for each pair, is slow for long lists. */
let collator: Intl.Collator | undefined;

/**
 * Sorts by name. Plain English names, which most are, do without `Intl.Collator`: creating it would
 * delay the start of the app.
 */
export function byName({ name: a }: NamedRecord, { name: b }: NamedRecord): number {
  if (!ENGLISH.test(a) || !ENGLISH.test(b)) return (collator ??= new Intl.Collator()).compare(a, b);
  const [first, second] = [a.toLowerCase(), b.toLowerCase()];
  return first === second ? 0 : first < second ? -1 : 1;
}
