import { createVehicles, type Vehicles } from './seeds/vehicles';

/** Everything the backend knows, made anew from the seeds at each start. */
export interface World {
  vehicles: Vehicles;
}

export function createWorld(): World {
  return { vehicles: createVehicles() };
}
