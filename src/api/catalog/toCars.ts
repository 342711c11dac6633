import type { ModificationParent } from '../records/vehicles';

interface Car {
  parent: ModificationParent;
}

/** A few cars belong to no model. Their model line, which has no picture, stands in for it. */
export function toCar<Reply extends Car>(reply: Reply): Reply {
  const { parent } = reply;
  const model = parent.model ?? { ...parent.model_line, image: '' };
  return { ...reply, parent: { ...parent, model } };
}

/** One that names no maker or no model line can't be shown, and keeps no other away. */
export const toCars = <Reply extends Car>(replies: Reply[]): Reply[] =>
  replies.filter(({ parent }) => parent?.car_maker && parent.model_line).map(toCar);
