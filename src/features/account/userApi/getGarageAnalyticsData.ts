/*
 * Describes a garage car by four analytics properties, or by the same keys set to null when there
 * is no car.
 */
import { getCarUrl } from '@/api/getCarUrl';
import type { GarageCar } from '@/api/records/vehicles';

/** The analytics properties that describe a customer's car. */
export function getGarageAnalyticsData(car?: GarageCar) {
  if (!car) return { car_id: null, car_name: null, car_link: null, vos_link: null };
  // With `modification_id` 12 and the slugs `a`, `b` and `c`, `car_id` becomes `12-a_b-c/`.
  const { car_maker_slug: maker, model_line_slug: line, modification_slug: modification } = car;
  return {
    car_id: `${car.modification_id}-${maker}_${line}-${modification}/`,
    car_name: `${car.model_line_name} ${car.model_name} ${car.modification_name}`,
    car_link: getCarUrl(
      { slug: maker, id: car.car_maker_id },
      { slug: line, id: car.model_line_id },
      { slug: modification, id: car.modification_id },
    ),
    vos_link: car.oem_brand_url || null,
  };
}
