/*
 * Requests sellers' offers and drops those without a part before anyone sees them. Only
 * `getSuppliers` writes to the product state; the other endpoints just return their result. The
 * PIN takes part in each request, because prices depend on it.
 */
import {
  receiveErrorProductSuppliers,
  receiveProductSuppliers,
  requestProductSuppliers,
} from '@/store/productActions';
import { toErrorBody } from '../BaseQueryError';
import { followRequest } from '../followRequest';
import { marketplaceApi } from '../marketplaceApi';
import type { PartOffersReply, SellerOffer, ServiceKitOffer } from '../records/parts';
import { onDeduplicatedQuery } from './onDeduplicatedQuery';

interface PartOffersQuery {
  productId: number;
  pin?: number | string;
}

interface BulkPartOffersQuery {
  partIds: number[];
  pin?: number | string;
}

interface ServiceKitQuery {
  modificationId: number;
  origin: 'oem' | 'aftermarket';
  pin?: number | string;
}

/**
 * An empty or zero PIN becomes undefined, so it isn't used as a filter.
 */
const pricedFor = (pin?: number | string) => ({ 'filter[pin]': pin || undefined });

/** Drops offers without a part, which can't be bought. */
const withWholeOffers = (reply: PartOffersReply): PartOffersReply => ({
  ...reply,
  items: reply.items.filter(({ part }) => part),
});

const partOffersRequest = ({ productId, pin }: PartOffersQuery) => ({
  url: `/checkout/part-offers/${productId}`,
  params: pricedFor(pin),
});

/** Sellers' offers for parts, priced for the delivery PIN. */
export const partOffersApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /** Loads the product page's offers into the product state. Elsewhere use `getPartOffers`. */
    getSuppliers: build.query<PartOffersReply, PartOffersQuery>({
      query: partOffersRequest,
      extraOptions: { lists: ['items'] },
      transformResponse: withWholeOffers,
      onQueryStarted({ productId, pin }, request) {
        // The same part and PIN go with the start, the success and the failure, so the state can
        // tell which request each belongs to. `getOtherProductInfo` compares them to avoid a
        // repeat.
        const offersRequest = { partId: productId, pin };
        followRequest(request, {
          name: 'getSuppliers',
          attempt: requestProductSuppliers(offersRequest),
          // The first offer is passed separately, or null if none is left after filtering.
          success: ({ items, pin: priced }) =>
            receiveProductSuppliers(items[0] ?? null, items, priced?.pin, offersRequest),
          error: (failure) => receiveErrorProductSuppliers(toErrorBody(failure), offersRequest),
          replacesOlder: true,
        });
      },
    }),

    getPartOffers: build.query<PartOffersReply, PartOffersQuery>({
      query: partOffersRequest,
      extraOptions: { lists: ['items'] },
      transformResponse: withWholeOffers,
    }),

    /** Skips parts whose offers fail to load. */
    getBulkPartOffers: build.query<SellerOffer[], BulkPartOffersQuery>({
      // Sends one request at a time, so offers keep the order of `partIds`. Failed parts add
      // nothing and the query itself still succeeds; no ids give an empty list without a request.
      async queryFn({ partIds, pin }, _context, _extraOptions, baseQuery) {
        const offers: SellerOffer[] = [];
        for (const productId of partIds) {
          // `baseQuery` returns the raw reply, so the filter must be applied here.
          const { data } = await baseQuery(partOffersRequest({ productId, pin }));
          if (data) offers.push(...withWholeOffers(data as PartOffersReply).items);
        }
        return { data: offers };
      },
      extraOptions: { lists: ['items'] },
    }),

    getPartOffersServiceKits: build.query<ServiceKitOffer[], ServiceKitQuery>({
      query: ({ modificationId, origin, pin }) => ({
        url: `/checkout/part-offers-service-kits/${modificationId}/${origin}`,
        params: pricedFor(pin),
      }),
      extraOptions: { needs: 'list' },
      // Dearest first by `mrpPrice`: 900, 1200 becomes 1200, 900. `sort` works in place, but on
      // the new array from `filter`, so the reply isn't changed.
      transformResponse: (offers: ServiceKitOffer[]) =>
        offers.filter(({ part }) => part).sort((a, b) => b.mrpPrice - a.mrpPrice),
    }),
  }),
});

// Repeats what `attempt` does in `getSuppliers`, for a forced request that is skipped because the
// same one is pending.
onDeduplicatedQuery(partOffersApi.endpoints.getSuppliers, ({ productId, pin }) =>
  requestProductSuppliers({ partId: productId, pin }),
);
