import { WEBSITE_HOST } from '@/config/constants';
import type { RootState } from '@/store/rootReducer';

type State = Pick<RootState, 'parts' | 'vehicles'>;

/** The end of a category's URL, which names the car filter; empty if the car isn't known. */
function getCarSegment({ parts, vehicles }: State): string {
  const { searchParameters, aggregation } = parts;
  const modificationId = searchParameters['filter[modification]'];
  if (modificationId) {
    const car = vehicles.modificationInfo;
    if (car?.id !== modificationId) return '';
    const { car_maker, model_line } = car.parent;
    return `${car.id}-${car_maker.slug}_${model_line.slug}-${car.slug}/`;
  }

  const maker = vehicles.carMakers.find(({ id }) => id === searchParameters['filter[carMaker]']);
  if (!maker) return '';
  const year = searchParameters['filter[year]'];
  const modelLineId = searchParameters['filter[modelLine]'];
  if (!year && !modelLineId) return `m${maker.id}-${maker.slug}/`;

  const modelLine = aggregation?.model_line?.find(({ id }) => id === modelLineId);
  if (!modelLine) return '';
  const segment = `m${modelLine.id}-${maker.slug}-${modelLine.slug}/`;
  return year ? `${segment}?year=${year}` : segment;
}

/** Where the website shows the category that the customer is looking at, for the same car. */
export function getCategoryUrl(state: State): string {
  const { categoryInfo } = state.parts;
  if (!categoryInfo) return WEBSITE_HOST;
  const { id, slug } = categoryInfo;
  return `${WEBSITE_HOST}/catalog/${id}-${slug}/${getCarSegment(state)}`;
}
