import { isRecord } from '@/platform/isRecord';
import type { ModificationParent } from '../records/vehicles';

interface Car {
  parent: ModificationParent;
}

/** A car without a maker can't be shown. */
export const isCar = (reply: unknown): boolean =>
  isRecord(reply) && isRecord(reply.parent) && Boolean(reply.parent.car_maker);

/** Stands in for a missing model line. 0 is not a valid id. */
const NO_LINE = { id: 0, name: '', slug: '' };

/** A few cars belong to no model. Their model line, which has no picture, stands in for it. */
export function toCar<Reply extends Car>(reply: Reply): Reply {
  const { parent } = reply;
  const model_line = parent.model_line ?? NO_LINE;
  const model = parent.model ?? { ...model_line, image: '' };
  return { ...reply, parent: { ...parent, model_line, model } };
}

export const toCars = <Reply extends Car>(replies: Reply[]): Reply[] =>
  replies.filter(isCar).map(toCar);
