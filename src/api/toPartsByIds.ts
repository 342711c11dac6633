import type { PartListReply } from './records/parts';

/** A list of parts that was asked for by their ids, which the answer may write as texts. */
export const toPartsByIds = (reply: PartListReply): PartListReply => ({
  ...reply,
  items: reply.items.map((part) => ({ ...part, id: Number(part.id) })),
});
