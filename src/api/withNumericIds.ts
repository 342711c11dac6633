import type { PartListReply } from './records/parts';

/** Converts the parts' ids to numbers: the response may have them as strings. */
export const withNumericIds = (reply: PartListReply): PartListReply => ({
  ...reply,
  items: reply.items.map((part) => ({ ...part, id: Number(part.id) })),
});
