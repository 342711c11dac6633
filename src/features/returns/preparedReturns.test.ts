/*
 * Checks that changes of prepared returns start from the stored packages and touch one customer
 * only. Before each test the storage is refilled with three packages in one entry: `a` and `c`
 * belong to the tested customer, and `b` to another one. So every test starts from the same data,
 * whatever the test before it has saved.
 */
import { deviceStorage } from '@/platform/deviceStorage';
import { changePreparedReturn, changePreparedReturns, getPreparedReturns } from './preparedReturns';
import { STORE_NAME_PREPARED_RETURNS } from './returnConstants';
import type { ReturnsPackage, ReturnsPackageItem } from './ReturnsPackage';

const CUSTOMER_ID = 7;
const OTHER_ID = 8;

const samplePackage = (id: string, customerId: number) =>
  ({ id, customerId, note: '', items: [{ id: 'item' } as ReturnsPackageItem] }) as ReturnsPackage;

const prepared = samplePackage('a', CUSTOMER_ID);

beforeEach(() => {
  const stored = [samplePackage('b', OTHER_ID), prepared, samplePackage('c', CUSTOMER_ID)];
  deviceStorage.set(STORE_NAME_PREPARED_RETURNS, JSON.stringify(stored));
});

test('two changes that start from the same old package are both kept', () => {
  changePreparedReturn(prepared, (stored) => ({ ...stored, note: 'Ring twice' }));
  // Still passes the old `prepared`, which has no note. The note of the first change survives
  // because the callback gets the stored package.
  changePreparedReturn(prepared, (stored) => ({ ...stored, deliveryMode: 'CUSTOMER_SELF_SHIP' }));
  const [changed, other] = getPreparedReturns(CUSTOMER_ID);
  expect(changed).toEqual({ ...prepared, note: 'Ring twice', deliveryMode: 'CUSTOMER_SELF_SHIP' });
  expect(other).toEqual(samplePackage('c', CUSTOMER_ID));
});

test('a package without items is removed, and other customers’ packages stay', () => {
  changePreparedReturn(prepared, (stored) => ({ ...stored, items: [] }));
  expect(getPreparedReturns(CUSTOMER_ID)).toEqual([samplePackage('c', CUSTOMER_ID)]);
  // Empties the list of customer 7, while `b` of customer 8 has to stay in the same entry.
  changePreparedReturns(CUSTOMER_ID, () => []);
  expect(getPreparedReturns(OTHER_ID)).toEqual([samplePackage('b', OTHER_ID)]);
});

// The first text isn't valid JSON. The second one is, but holds an object instead of a list.
test.each(['{"id":', '{}'])('unreadable data (%s) is replaced by new packages', (unreadable) => {
  deviceStorage.set(STORE_NAME_PREPARED_RETURNS, unreadable);
  changePreparedReturns(CUSTOMER_ID, (packages) => [...packages, prepared]);
  expect(getPreparedReturns(CUSTOMER_ID)).toEqual([prepared]);
});
