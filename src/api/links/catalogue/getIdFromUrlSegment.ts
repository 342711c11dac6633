/**
 * The id in a part of a path: 12 in "12-brake_pads", "m12-tata" and "part-brake_pad-12". The site's
 * slugs hold no dashes.
 */
export function getIdFromUrlSegment(segment: string): number {
  const [first = '', , third] = segment.split('-');
  if (first === 'part') return Number(third);
  return Number(first.startsWith('m') ? first.slice(1) : first);
}
