import type { NumberPlateCar } from '../../getNumberPlateCar';

const VIN_LENGTH = 17;

/** The VIN of a number plate's car. A shorter chassis number is none. */
export const getVin = (car: NumberPlateCar | undefined): string | undefined =>
  car?.chasiNo?.length === VIN_LENGTH ? car.chasiNo : undefined;
