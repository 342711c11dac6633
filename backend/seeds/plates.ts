import { seededRandom, pickSeeded } from './seededRandom';
import type { Car, Vehicles } from './vehicles';

/** What the vehicle register knows of a number plate. */
export interface Registration {
  /** The cars that it can be. */
  cars: Car[];
  year?: number;
  chassisNumber?: string;
  /** The customer has to top up points before the register answers. */
  needsPoints?: true;
}

/** Number plates by what is special about them. */
export const PLATES = {
  knownCar: 'DL1CA1234',
  /** The customer has to say which variant it is. */
  severalVariants: 'MH12AB1234',
  /** The same, out of more than 400. */
  manyVariants: 'RJ14CB4200',
  electricCar: 'KA03EV2020',
  withoutYear: 'KA05MN7788',
  withShortChassisNumber: 'TN09BX1616',
  /** The register knows the plate, but not its car. */
  withoutCar: 'HR26DQ0001',
  needingPoints: 'UP16AT0402',
};

const INDIAN_PLATE = /^[A-Z]{2}\d{1,2}[A-Z]{0,3}\d{4}$/;
const CHASSIS_NUMBER = 'MA3EHKD17A0123456';

/** Looks up a number plate. A valid one that isn't in `PLATES` gets a random car, always the same. */
export function findRegistration({ cars }: Vehicles, plate: string): Registration | undefined {
  const carsOf = (line: string, year?: number) =>
    cars.filter(
      ({ model, modification }) =>
        model.line.slug === line && (!year || modification.date_start.startsWith(String(year))),
    );
  const swifts = carsOf('swift', 2018);

  switch (plate) {
    case PLATES.knownCar:
      return { cars: swifts.slice(0, 1), year: 2019, chassisNumber: CHASSIS_NUMBER };
    case PLATES.severalVariants:
      return { cars: swifts, year: 2019, chassisNumber: CHASSIS_NUMBER };
    case PLATES.manyVariants:
      return { cars: carsOf('bolero') };
    case PLATES.electricCar:
      return { cars: carsOf('nexon_ev'), year: 2021 };
    case PLATES.withoutYear:
      return { cars: swifts.slice(0, 1), chassisNumber: CHASSIS_NUMBER };
    case PLATES.withShortChassisNumber:
      return { cars: swifts.slice(0, 1), year: 2019, chassisNumber: CHASSIS_NUMBER.slice(1) };
    case PLATES.withoutCar:
      return { cars: [] };
    case PLATES.needingPoints:
      return { cars: swifts.slice(0, 1), year: 2019, needsPoints: true };
  }
  return INDIAN_PLATE.test(plate) ? createRegistration(cars, plate) : undefined;
}

function createRegistration(cars: Car[], plate: string): Registration {
  const number = parseInt(plate, 36);
  const car = pickSeeded(cars, number, 0);
  const firstYear = Number(car.modification.date_start.slice(0, 4));
  return {
    cars: [car],
    year: firstYear + Math.round(seededRandom(number, 1)),
    chassisNumber: `MA3${String(number).padStart(14, '0').slice(-14)}`,
  };
}
