import { sampleOffer, samplePart } from '../../test/samples';
import * as actions from './productActions';
import {
  initialState,
  productReducer,
  type ProductAction,
  type ProductState,
} from './productReducer';

const productAfter = (...sent: ProductAction[]): ProductState =>
  sent.reduce(productReducer, initialState);

const error = { detail: 'No offers today', status: 500 };
const fits: actions.Compatibility = { list: { size: 0 }, items: [] };

const offersOf = (partId: number) => [
  { ...sampleOffer, part: { ...sampleOffer.part, id: partId } },
];
const receiveOffers = (request: actions.OffersRequest) => {
  const offers = offersOf(request.partId);
  return actions.receiveProductSuppliers(offers[0] ?? null, offers, request.pin, request);
};

test.each([
  ['another part', { partId: 12, pin: 411001 }, { partId: 13, pin: 411001 }],
  ['another PIN', { partId: 12, pin: 411001 }, { partId: 12, pin: 110001 }],
])('a stale response for %s doesn’t replace the offers requested last', (_case, early, newest) => {
  const requests = [
    actions.requestProductSuppliers(early),
    actions.requestProductSuppliers(newest),
  ];
  const waiting = productAfter(...requests);
  expect(productReducer(waiting, receiveOffers(early))).toBe(waiting);
  expect(productReducer(waiting, actions.receiveErrorProductSuppliers(error, early))).toBe(waiting);

  const loaded = productAfter(...requests, receiveOffers(newest), receiveOffers(early));
  expect(loaded).toMatchObject({
    suppliers: offersOf(newest.partId),
    mainSupplier: { part: { id: newest.partId } },
    suppliersPin: newest.pin,
    suppliersIsFetching: false,
    suppliersFetched: true,
  });
});

test('a failed request keeps the offers of the same part and clears those of another', () => {
  const held = [actions.requestProductSuppliers({ partId: 12 }), receiveOffers({ partId: 12 })];
  const fail = (partId: number) => [
    actions.requestProductSuppliers({ partId }),
    actions.receiveErrorProductSuppliers(error, { partId }),
  ];
  expect(productAfter(...held, ...fail(12))).toMatchObject({
    suppliers: offersOf(12),
    suppliersFetched: false,
    suppliersError: error,
  });
  expect(productAfter(...held, ...fail(13))).toMatchObject({ suppliers: [], mainSupplier: null });
});

test('a part without offers has no main offer', () => {
  const request = { partId: 12 };
  const loaded = productAfter(
    actions.requestProductSuppliers(request),
    actions.receiveProductSuppliers(null, [], null, request),
  );
  expect(loaded).toMatchObject({ mainSupplier: null, suppliers: [], suppliersFetched: true });
});

test('wishlists and cars are stored only for the part requested last', () => {
  const waiting = productAfter(
    actions.requestProductWishlistExist(12),
    actions.receiveProductWishlistExist(['default'], 12),
    actions.requestProductCompatibility(12),
    actions.requestProductWishlistExist(13),
    actions.requestProductCompatibility(13),
  );
  expect(waiting.wishlistsWithPart).toEqual([]);
  expect(productReducer(waiting, actions.receiveProductWishlistExist([4], 12))).toBe(waiting);
  expect(productReducer(waiting, actions.receiveProductCompatibility(fits, 12))).toBe(waiting);

  const lists = actions.receiveProductWishlistExist([4], 13);
  const cars = actions.receiveProductCompatibility(fits, 13);
  expect([lists, cars].reduce(productReducer, waiting)).toMatchObject({
    wishlistsWithPart: [4],
    wishlistsWithPartLoading: false,
    compatibility: fits,
    compatibilityIsFetching: false,
  });
});

test('a failed load clears the part, and the error can be cleared', () => {
  const failed = productAfter(
    actions.requestProduct(12),
    actions.receiveProduct(12, samplePart),
    actions.requestProduct(13),
    actions.receiveErrorProductPartInfo(error),
  );
  expect(failed).toMatchObject({ partInfo: null, selectedProduct: 12, fetched: true, error });
  const cleared = productReducer(failed, actions.clearProductInfoError());
  expect(cleared).toMatchObject({ fetched: false, error: null });
});

test('clearing the page keeps what other screens share', () => {
  const summaries = [{ id: 12, slug: 'brake-pad', mainImagePath: '', isDisabledReturn: false }];
  const shared = [
    actions.requestProduct(12),
    actions.receivePartsSimpleList(summaries),
    actions.requestProductWishlistExist(12),
    actions.receiveProductWishlistExist(['default'], 12),
  ];
  const page = [
    actions.receiveProduct(12, samplePart),
    actions.requestProductSuppliers({ partId: 12 }),
    receiveOffers({ partId: 12 }),
    actions.requestProductCompatibility(12),
    actions.receiveProductCompatibility(fits, 12),
  ];
  const cleared = productAfter(...shared, ...page, actions.clearProductInfo());
  expect(cleared).toEqual({
    ...initialState,
    requestedProduct: 12,
    partsSimpleList: summaries,
    wishlistsPart: 12,
    wishlistsWithPart: ['default'],
  });
  expect(cleared.compatibilityIsFetching).toBe(true);
});

test('a restored part has the same data as before, without pending loads', () => {
  const kept = productAfter(
    actions.requestProduct(12),
    actions.receiveProduct(12, samplePart),
    actions.requestProductSuppliers({ partId: 12 }),
    receiveOffers({ partId: 12 }),
    actions.requestProductCompatibility(12),
  );
  const restored = productAfter(
    actions.requestProduct(13),
    actions.receivePartsSimpleList([]),
    actions.requestProductSuppliers({ partId: 13 }),
    actions.restoreProduct(kept),
    receiveOffers({ partId: 13 }),
  );
  expect(restored).toEqual({ ...kept, compatibilityIsFetching: false });
});
