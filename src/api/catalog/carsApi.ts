/*
 * Adds the queries that lead a customer from car makers through model lines to modifications, and
 * one for the cars that a part fits. Two of them ask the same URL but shape the reply differently:
 * `getModifications` returns a plain array with links and images, `getModificationList` keeps the
 * reply around its converted items. The latter leaves its result in the query cache alone, while
 * the others also pass theirs to the vehicles slice through `followRequest`.
 */
import { MEDIA_URL } from '@/config/constants';
import {
  getYears,
  receiveCarMakers,
  receiveErrorCarMakers,
  receiveErrorModelLineInfo,
  receiveErrorModelLines,
  receiveErrorModifications,
  receiveModelLineInfo,
  receiveModelLines,
  receiveModifications,
  requestCarMakers,
  requestModelLineInfo,
  requestModelLines,
  requestModifications,
} from '@/store/vehiclesSlice';
import { abortRequests } from '../abortRequests';
import { DAY } from '../cacheLifetimes';
import { followRequest } from '../followRequest';
import { getCarUrl } from '../getCarUrl';
import type {
  CarMakerReply,
  ModelLine,
  Modification,
  ModificationReply,
} from '../records/vehicles';
import { showErrorThen } from '../showErrorBody';
import { brandsApi } from './brandsApi';
import { byName } from './byName';
import { groupCarMakers } from './groupCarMakers';
import { nameModifications } from './nameModifications';
import { toCars } from './toCars';

/**
 * The keys are the names of the URL parameters, brackets included, since the queries pass the
 * object on unchanged.
 */
interface CarFilter {
  'filter[carMaker]'?: number;
  'filter[modelLine]'?: number;
  'filter[year]'?: number;
}

interface ModificationListReply {
  list?: { size: number };
  items: ModificationReply[];
}

const MODIFICATIONS = '/catalog/vehicle/modification-list';

/**
 * Names the whole list first, then derives the links from each modification's parents. The slugs
 * `tata` and `nexon`, for example, give the `parent_slug` `tata_nexon`. The new fields come after
 * the spread so that they win over fields of the same name, and a missing `oem_url` becomes an
 * empty string.
 */
function toModifications({ items }: ModificationListReply): Modification[] {
  return nameModifications(items).map((modification) => {
    const { car_maker, model_line, model } = modification.parent;
    return {
      ...modification,
      oem_url: modification.oem_url ?? '',
      url: getCarUrl(car_maker, model_line, modification),
      imageUrl: MEDIA_URL.vehicleModel + model.image,
      parent_slug: `${car_maker.slug}_${model_line.slug}`,
    };
  });
}

/** Makers, model lines and modifications, from which customers choose their car. */
export const carsApi = brandsApi.injectEndpoints({
  endpoints: (build) => ({
    getCarMakers: build.query<{ items?: CarMakerReply[] | null }, void>({
      query: () => '/catalog/vehicle/car-maker-list',
      extraOptions: { needs: [] },
      keepUnusedDataFor: DAY,
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'getCarMakers',
          attempt: requestCarMakers(),
          // A reply without `items` isn't an error here: `groupCarMakers` then returns empty
          // lists.
          success: ({ items }) => receiveCarMakers(groupCarMakers(items)),
          // A status that isn't a number, as RTK Query uses when no proper response came, is
          // stored as 0.
          error: ({ status }) => receiveErrorCarMakers(typeof status === 'number' ? status : 0),
          showAlert: true,
        }),
    }),

    getModelLineInfo: build.query<ModelLine, number>({
      query: (id) => `/catalog/vehicle/model-line/${id}`,
      onQueryStarted: (_id, request) =>
        followRequest(request, {
          name: 'getModelLineInfo',
          attempt: requestModelLineInfo(),
          success: receiveModelLineInfo,
          // The arrow function drops the failure, so the action creator is called without
          // arguments.
          error: () => receiveErrorModelLineInfo(),
          replacesOlder: true,
        }),
    }),

    getModelLines: build.query<ModelLine[], Pick<CarFilter, 'filter[carMaker]'>>({
      query: (params) => ({ url: '/catalog/vehicle/model-line-list', params }),
      extraOptions: { lists: ['items'] },
      // Sorted before the reply is cached, so the cache and the store get the same order. The copy
      // leaves the reply itself unchanged.
      transformResponse: ({ items }: { items: ModelLine[] }) => [...items].sort(byName),
      onQueryStarted: (_filter, request) =>
        followRequest(request, {
          name: 'getModelLines',
          attempt: requestModelLines(),
          success: receiveModelLines,
          error: () => receiveErrorModelLines(),
          showAlert: true,
          replacesOlder: true,
        }),
    }),

    /** The cars that a part fits. Only one part is in front, so older requests are aborted. */
    getModificationList: build.query<ModificationListReply, Record<string, number>>({
      query: (params) => ({ url: MODIFICATIONS, params }),
      extraOptions: { lists: ['items'] },
      // The spread keeps `list.size`, which would be lost if only the cars were returned.
      transformResponse: (reply: ModificationListReply) => ({
        ...reply,
        items: toCars(reply.items),
      }),
      onQueryStarted: (_part, { dispatch }) => {
        dispatch(abortRequests('getModificationList'));
      },
    }),

    getModifications: build.query<Modification[], CarFilter>({
      query: (params) => ({ url: MODIFICATIONS, params }),
      extraOptions: { lists: ['items'] },
      transformResponse: toModifications,
      onQueryStarted: (_filter, request) =>
        followRequest(request, {
          name: 'getModifications',
          attempt: requestModifications(),
          // This is a thunk because it must look at the years already stored. If the first load
          // brought 2010 to 2020 and a later one is filtered by 2015, taking the years again would
          // leave 2015 as the only choice.
          success: (modifications) => (dispatch, getState) => {
            // Keep the years of the first load: later ones may be filtered by year.
            if (getState().vehicles.years.length === 0) dispatch(getYears(modifications));
            dispatch(receiveModifications(modifications));
          },
          error: showErrorThen(() => receiveErrorModifications()),
          replacesOlder: true,
        }),
    }),
  }),
});
