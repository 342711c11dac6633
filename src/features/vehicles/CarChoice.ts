import type { Modification, NamedRecord } from '@/api/records/vehicles';

/** What the customer has chosen of a car so far. */
export interface CarChoice {
  car_maker: NamedRecord | null;
  model_line: NamedRecord | null;
  year: NamedRecord | null;
  /** For a saved car, only the id and the name are known. */
  modification: (NamedRecord & Partial<Modification>) | null;
  /** Only the forms of the garage ask for a VIN. */
  vin?: string;
}

export const NO_CAR: CarChoice = {
  car_maker: null,
  model_line: null,
  year: null,
  modification: null,
};

/** In the order of choosing: the list of each level depends on the choices before it. */
export const CAR_LEVELS = ['car_maker', 'model_line', 'year', 'modification'] as const;

export type CarLevel = (typeof CAR_LEVELS)[number];
