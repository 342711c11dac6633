import {
  getCategoryInfoAttempt,
  getCategoryInfoError,
  getCategoryInfoSuccess,
} from '@/store/partsActions';
import { onApiError } from '../onApiError';
import type { SearchParameters } from '../records/catalogue';
import type { CategoryInfo } from '../records/parts';
import { askCatalogue, toAddress } from './askCatalogue';
import { createReplacer } from './createReplacer';
import { facetsApi } from './facetsApi';

/** How exactly a car is named. The information is asked for the most exact name. */
const CAR_LEVELS = ['modification', 'modelLine', 'carMaker'] as const;
type CarLevel = (typeof CAR_LEVELS)[number];

type CategoryInfoQuery = { id: number } & Partial<Record<`vehicle[${CarLevel}]`, number>>;

/** Whether a category's information is the one that the query's category and car call for. */
export function isInfoFor(
  info: Pick<CategoryInfo, 'id' | CarLevel> | null,
  query: SearchParameters,
): boolean {
  const level = CAR_LEVELS.find((name) => query[`filter[${name}]`]);
  const isSameCar = !level || info?.[level] === query[`filter[${level}]`];
  return info?.id === query['filter[category]'] && isSameCar;
}

const replaceOlder = createReplacer();

export const categoryInfoApi = facetsApi.injectEndpoints({
  endpoints: (build) => ({
    getCategoryInfo: build.query<CategoryInfo, CategoryInfoQuery>({
      async queryFn({ id, ...cars }, context) {
        const { dispatch } = context;
        const path = `/catalog/category/${id}`;
        const level = CAR_LEVELS.find((name) => cars[`vehicle[${name}]`]);
        const carId = level && cars[`vehicle[${level}]`];
        const params = level ? { [`vehicle[${level}]`]: carId } : {};

        const signal = replaceOlder(context);
        dispatch(getCategoryInfoAttempt());
        const answer = await askCatalogue<CategoryInfo>({ path, params, signal }, context);
        if (signal.aborted) return answer;
        if (answer.error) {
          const error = answer.error.data;
          dispatch(getCategoryInfoError(error));
          dispatch(onApiError({ error, apiUrl: toAddress(path), name: 'getCategoryInfo' }));
        } else {
          dispatch(getCategoryInfoSuccess({ ...answer.data, ...(level && { [level]: carId }) }));
        }
        return answer;
      },
      keepUnusedDataFor: 0,
    }),
  }),
});
