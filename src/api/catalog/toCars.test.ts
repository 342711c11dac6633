/*
 * Checks what stands in for a missing model line or model, and that a car without a maker is left
 * out.
 */
import type { ModificationReply } from '../records/vehicles';
import { toCars } from './toCars';

const car_maker = { id: 1, name: 'Tata', slug: 'tata' };
const model_line = { id: 5, name: 'Nexon', slug: 'nexon' };

test.each([
  [{ car_maker, model_line, model: null }, ['Nexon', 'Nexon']],
  [{ car_maker, model_line: null, model: { id: 7, name: 'Nexon II' } }, ['', 'Nexon II']],
  [{ car_maker }, ['', '']],
  [{ model_line }, undefined],
  [null, undefined],
])('the model line and model of a car with the parents %j are %j', (parent, names) => {
  // A car that is left out leaves an empty list: `car` is undefined, and so is the compared value.
  const [car] = toCars([{ id: 9, parent } as unknown as ModificationReply]);
  expect(car && [car.parent.model_line.name, car.parent.model.name]).toEqual(names);
});
