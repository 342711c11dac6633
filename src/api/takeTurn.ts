/** What requests are about whose answers may overtake one another. */
export type Subject = 'garage' | 'profile' | 'wishlists';

let last = 0;
/** The newest request that was answered. */
const answered: Partial<Record<Subject, number>> = {};

/**
 * To be called when a request is sent. The result is to be called with its answer, and tells whether a
 * newer request about the same was answered before.
 */
export function takeTurn(subject?: Subject): () => boolean {
  const turn = ++last;
  return () => {
    if (!subject) return false;
    const newest = answered[subject] ?? 0;
    answered[subject] = Math.max(turn, newest);
    return turn < newest;
  };
}
