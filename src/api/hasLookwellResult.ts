import { isRecord } from '@/platform/isRecord';

/** An answer of the smart search that lacks one of its parts counts as a failed request. */
export const hasLookwellResult = ({ ok }: Response, body: unknown) =>
  ok && isRecord(body) && Boolean(body.query && body.result);
