import { marketplaceApi } from './marketplaceApi';

export interface CarMaker {
  id: number;
  name: string;
  slug: string;
  is_featured: boolean;
}

export const catalogApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getCarMakers: build.query<CarMaker[], void>({
      query: () => '/catalog/vehicle/car-maker-list',
      transformResponse: (reply: { items: CarMaker[] }) => reply.items,
    }),
  }),
  overrideExisting: false,
});

export const { useGetCarMakersQuery } = catalogApi;
