import type { NamedRecord } from '../records/vehicles';

const ENGLISH = /^[a-z\d -]*$/i;

/** Made once: on a phone `localeCompare`, which makes one for each pair, is slow for long lists. */
let collator: Intl.Collator | undefined;

/**
 * Orders as a language does. English names, as most are, don't need its rules, and the app starts
 * sooner without them.
 */
export function byName({ name: a }: NamedRecord, { name: b }: NamedRecord): number {
  if (!ENGLISH.test(a) || !ENGLISH.test(b)) return (collator ??= new Intl.Collator()).compare(a, b);
  const [first, second] = [a.toLowerCase(), b.toLowerCase()];
  return first === second ? 0 : first < second ? -1 : 1;
}
