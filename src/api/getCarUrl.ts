/*
 * Builds a page address on the public website by joining each level's slug and id with a dash and
 * the three levels with slashes.
 */
import { WEBSITE_HOST } from '@/config/constants';
import type { SluggedRecord } from './records/vehicles';

type Level = Pick<SluggedRecord, 'id' | 'slug'>;

/** The website's page for a car, as "…/vehicles/tata-5/nexon-2/xz-3/". */
export function getCarUrl(maker: Level, modelLine: Level, modification: Level): string {
  const path = [maker, modelLine, modification].map(({ slug, id }) => `${slug}-${id}`).join('/');
  return `${WEBSITE_HOST}/vehicles/${path}/`;
}
