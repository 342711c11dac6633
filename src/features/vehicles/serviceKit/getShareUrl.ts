import { getCarUrl } from '@/api/getCarUrl';
import type { ModificationInfo } from '@/api/records/vehicles';
import type { KitOrigin } from '../routes';

/** Where the website shows the kit. The app opens it from there as well. */
export function getShareUrl(car: ModificationInfo, origin: KitOrigin): string {
  const { car_maker: maker, model_line: line } = car.parent;
  return `${getCarUrl(maker, line, car)}${origin}_kit/`;
}
