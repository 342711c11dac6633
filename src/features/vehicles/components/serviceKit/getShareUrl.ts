import type { ModificationInfo, SluggedRecord } from '@/api/records/vehicles';
import { WEBSITE_HOST } from '@/app/constants';
import type { KitOrigin } from '../../routes';

const toSegment = ({ slug, id }: SluggedRecord) => `${slug}-${id}`;

/** Where the website shows the kit. The app opens it from there as well. */
export function getShareUrl(car: ModificationInfo, origin: KitOrigin): string {
  const { car_maker: maker, model_line: line } = car.parent;
  const path = [maker, line, car].map(toSegment).join('/');
  return `${WEBSITE_HOST}/vehicles/${path}/${origin}_kit/`;
}
