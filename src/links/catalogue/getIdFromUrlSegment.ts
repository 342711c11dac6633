/** The id in a piece of a path: 12 in "12-brake_pads", "m12-tata" and "part-brake-pad-12". */
export function getIdFromUrlSegment(segment: string): number {
  const pieces = segment.split('-');
  const [first = ''] = pieces;
  if (first === 'part') return Number(pieces.at(-1));
  return Number(first.startsWith('m') ? first.slice(1) : first);
}
