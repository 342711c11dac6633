import type { NamedRecord } from '../records/vehicles';

/** Made once: on a phone `localeCompare`, which makes one for each pair, is slow for long lists. */
const { compare } = new Intl.Collator();

export const byName = (a: NamedRecord, b: NamedRecord) => compare(a.name, b.name);
