/*
 * Builds a kit's title from the car, its parents and the origin.
 */
import type { ModificationInfo } from '@/api/records/vehicles';
import type { KitOrigin } from '../routes';

const ENGINE_TYPE = 'Engine type';

/** "Service Kit For Tata Nexon 1.2/Petrol 2017-Now (OEM parts)" */
export function getTitleText(car: ModificationInfo, origin: KitOrigin): string {
  const { car_maker: maker, model_line: line } = car.parent;
  const engine = car.attributes.find(({ label }) => label === ENGINE_TYPE);
  const name = `${maker.name} ${line.name} ${car.name}${engine ? `/${engine.value}` : ''}`;
  // Dates start with the year, so '201709' gives 2017. `||` rather than `??` makes an empty end
  // date "Now" too.
  const years = `${car.date_start.slice(0, 4)}-${car.date_end?.slice(0, 4) || 'Now'}`;
  return `Service Kit For ${name} ${years} (${origin.toUpperCase()} parts)`;
}
