import {
  getCategoryInfoAttempt,
  getCategoryInfoError,
  getCategoryInfoSuccess,
} from '@/store/partsActions';
import { toErrorBody } from '../BaseQueryError';
import { followRequest } from '../followRequest';
import type { SearchParameters } from '../records/catalogue';
import type { CategoryInfo } from '../records/parts';
import { facetsApi } from './facetsApi';
import { requestCatalogue } from './requestCatalogue';

/** From the most exact to the least. The request names the car by the first level that is known. */
const CAR_LEVELS = ['modification', 'modelLine', 'carMaker'] as const;
type CarLevel = (typeof CAR_LEVELS)[number];

type CategoryInfoQuery = { id: number } & Partial<Record<`vehicle[${CarLevel}]`, number>>;

/** Whether the loaded information is about the query's category and car. */
export function isInfoFor(
  info: Pick<CategoryInfo, 'id' | CarLevel> | null,
  query: SearchParameters,
): boolean {
  const level = CAR_LEVELS.find((name) => query[`filter[${name}]`]);
  const isSameCar = !level || info?.[level] === query[`filter[${level}]`];
  return info?.id === query['filter[category]'] && isSameCar;
}

/** The most exact level that is known of the car, and its id. */
function findCar(cars: Omit<CategoryInfoQuery, 'id'>) {
  const level = CAR_LEVELS.find((name) => cars[`vehicle[${name}]`]);
  return level && { level, id: cars[`vehicle[${level}]`] };
}

export const categoryInfoApi = facetsApi.injectEndpoints({
  endpoints: (build) => ({
    getCategoryInfo: build.query<CategoryInfo, CategoryInfoQuery>({
      queryFn({ id, ...cars }, context) {
        const car = findCar(cars);
        const params = car ? { [`vehicle[${car.level}]`]: car.id } : {};
        return requestCatalogue<CategoryInfo>({ path: `/catalog/category/${id}`, params }, context);
      },
      onQueryStarted({ id, ...cars }, request) {
        const car = findCar(cars);
        followRequest(request, {
          name: 'getCategoryInfo',
          attempt: getCategoryInfoAttempt(),
          success: (info) =>
            getCategoryInfoSuccess({ ...info, id, ...(car && { [car.level]: car.id }) }),
          error: (failure) => getCategoryInfoError(toErrorBody(failure)),
          replacesOlder: true,
        });
      },
    }),
  }),
});
