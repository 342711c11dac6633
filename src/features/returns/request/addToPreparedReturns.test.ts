/*
 * Tests how prepared items are grouped into packages by seller and reason, and what an edit does
 * to that grouping. The tests work on the real stored list of one customer, which is emptied after
 * each of them. `add` stores a variation of one base item, and `getStored` reduces the list to
 * short texts that can be compared at once.
 */
import type { OrderAddress } from '@/api/records/orders';
import {
  changePreparedReturn,
  changePreparedReturns,
  getPreparedReturns,
} from '../preparedReturns';
import type { ReturnsPackageItem } from '../ReturnsPackage';
import { addToPreparedReturns, getCurrenPackage } from './addToPreparedReturns';

const CUSTOMER_ID = 7;

const delivered: Omit<ReturnsPackageItem, 'id'> = {
  orderNumber: '80412',
  salesItemId: 5,
  canReturnQty: 3,
  packQty: 1,
  qty: 1,
  warehouseId: 31,
  warehouseName: 'Pink City Motors',
  partId: 12,
  partName: 'Brake Pad',
  partNumber: 'BK 1043',
  brandName: 'Brakora',
  price: 900,
  deliveryPrice: 0,
  serviceChargePrice: 0,
  reasonCode: 'simple',
  reasonName: 'I no longer need it',
  photos: [],
  address: { addressLine: '14 MG Road' } as OrderAddress,
};
const moved = { addressLine: '5 Old Mill Lane' } as OrderAddress;

/**
 * `packageId` only shows up in the list if a new package has to be made, so the tests use it to
 * tell which calls made one.
 */
const add = (packageId: string, change: Partial<ReturnsPackageItem> = {}, editedId?: string) =>
  addToPreparedReturns({
    customerId: CUSTOMER_ID,
    packageId,
    editedId,
    item: { ...delivered, ...change },
  });

/** The ids of the packages with the reasons and quantities of their items. */
const getStored = () =>
  getPreparedReturns(CUSTOMER_ID).map(({ id, items }) => [
    id,
    ...items.map(({ reasonCode, qty }) => `${reasonCode} ${qty}`),
  ]);

afterEach(() => changePreparedReturns(CUSTOMER_ID, () => []));

test('items for the same seller and reason are in one package', () => {
  add('first');
  add('second', { reasonCode: 'damage', qty: 2 });
  add('third', { qty: 3 });
  add('fourth', { warehouseId: 32 });
  // The third item joins "first", so the id "third" is never used. The fourth has the same reason
  // but another warehouse, which is enough for a package of its own.
  expect(getStored()).toEqual([
    ['first', 'simple 1', 'simple 3'],
    ['second', 'damage 2'],
    ['fourth', 'simple 1'],
  ]);
  expect(getCurrenPackage(CUSTOMER_ID, delivered)).toMatchObject({
    id: 'first',
    packageCode: '7__31__simple',
    address: delivered.address,
  });
  // The customer's id is part of the package code, and each customer has a separate list.
  expect(getCurrenPackage(CUSTOMER_ID + 1, delivered)).toBeUndefined();
});

test('an item that is edited stays in its place, or moves to the package of its new reason', () => {
  add('first');
  add('other');
  const [stored] = getPreparedReturns(CUSTOMER_ID);
  const [edited, last] = stored?.items ?? [];
  if (!stored || !edited || !last) throw new Error('Nothing is prepared');
  // The address differs from the one in `delivered`, which shows whether a new package takes its
  // address from the former package or from the item.
  const kept = { note: 'Ring twice', address: moved, deliveryMode: 'CUSTOMER_SELF_SHIP' } as const;
  changePreparedReturn(stored, (before) => ({ ...before, ...kept }));

  // The reason is unchanged, so the item is replaced where it stands: its quantity goes from 1 to
  // 2, and it stays ahead of the other one.
  add('unused', { qty: 2 }, edited.id);
  expect(getStored()).toEqual([['first', 'simple 2', 'simple 1']]);
  expect(getPreparedReturns(CUSTOMER_ID)[0]?.items[0]?.id).toBe(edited.id);

  // The comment stays in the old package until its last item moves.
  add('second', { reasonCode: 'damage' }, edited.id);
  // By now this is the only item in "first", so the note moves along with it. The package left
  // empty is gone from the list below.
  add('third', { reasonCode: 'wrong' }, last.id);
  expect(getStored()).toEqual([
    ['second', 'damage 1'],
    ['third', 'wrong 1'],
  ]);
  const [second, third] = getPreparedReturns(CUSTOMER_ID);
  expect(second).toMatchObject({ ...kept, note: '' });
  expect(third).toMatchObject(kept);
  // A move stores the item anew under a fresh id, unlike an edit within its package.
  expect(second?.items[0]?.id).not.toBe(edited.id);
});
