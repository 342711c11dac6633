import type { GarageCar } from '@/api/records/vehicles';

/** The full name of a saved car, for the accessibility labels of its buttons. */
export const getCarLabel = (car: GarageCar): string =>
  [car.car_maker_name, car.model_line_name, car.modification_name, car.year].join(' ');
