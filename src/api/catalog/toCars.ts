import { isRecord } from '@/platform/isRecord';
import type { ModificationParent } from '../records/vehicles';

interface Car {
  parent: ModificationParent;
}

/** One that names no maker or no model line can't be shown. */
export const isCar = (reply: unknown): boolean =>
  isRecord(reply) &&
  isRecord(reply.parent) &&
  Boolean(reply.parent.car_maker && reply.parent.model_line);

/** A few cars belong to no model. Their model line, which has no picture, stands in for it. */
export function toCar<Reply extends Car>(reply: Reply): Reply {
  const { parent } = reply;
  const model = parent.model ?? { ...parent.model_line, image: '' };
  return { ...reply, parent: { ...parent, model } };
}

export const toCars = <Reply extends Car>(replies: Reply[]): Reply[] =>
  replies.filter(isCar).map(toCar);
