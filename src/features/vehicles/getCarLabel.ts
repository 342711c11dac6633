import type { GarageCar } from '@/api/records/vehicles';

/** Names a saved car where a control is read out on its own. */
export const getCarLabel = (car: GarageCar): string =>
  [car.car_maker_name, car.model_line_name, car.modification_name, car.year].join(' ');
