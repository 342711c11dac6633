import type { LookwellResult } from './records/lookwell';

/** An answer of the smart search that lacks one of its parts counts as a failed request. */
export function toLookwellResult(reply: LookwellResult | null): LookwellResult {
  if (!reply?.query || !reply.result) throw new Error('The smart search has answered nothing');
  return reply;
}
