import { deviceStorage } from '@/platform/deviceStorage';
import { changePreparedReturn, changePreparedReturns, getPreparedReturns } from './preparedReturns';
import { STORE_NAME_PREPARED_RETURNS } from './returnConstants';
import type { ReturnsPackage, ReturnsPackageItem } from './ReturnsPackage';

const HER = 7;
const OTHER = 8;

const samplePackage = (id: string, customerId: number) =>
  ({ id, customerId, note: '', items: [{ id: 'item' } as ReturnsPackageItem] }) as ReturnsPackage;

const shown = samplePackage('a', HER);

beforeEach(() => {
  const stored = [samplePackage('b', OTHER), shown, samplePackage('c', HER)];
  deviceStorage.set(STORE_NAME_PREPARED_RETURNS, JSON.stringify(stored));
});

test('changes that begin with an old view of a package don’t undo each other', () => {
  changePreparedReturn(shown, (stored) => ({ ...stored, note: 'Ring twice' }));
  changePreparedReturn(shown, (stored) => ({ ...stored, deliveryMode: 'CUSTOMER_SELF_SHIP' }));
  const [changed, other] = getPreparedReturns(HER);
  expect(changed).toEqual({ ...shown, note: 'Ring twice', deliveryMode: 'CUSTOMER_SELF_SHIP' });
  expect(other).toEqual(samplePackage('c', HER));
});

test('a package goes with its last item, and nobody else’s does', () => {
  changePreparedReturn(shown, (stored) => ({ ...stored, items: [] }));
  expect(getPreparedReturns(HER)).toEqual([samplePackage('c', HER)]);
  changePreparedReturns(HER, () => []);
  expect(getPreparedReturns(OTHER)).toEqual([samplePackage('b', OTHER)]);
});

test.each(['{"id":', '{}'])('what nobody can read (%s) gives way to new packages', (unreadable) => {
  deviceStorage.set(STORE_NAME_PREPARED_RETURNS, unreadable);
  changePreparedReturns(HER, (packages) => [...packages, shown]);
  expect(getPreparedReturns(HER)).toEqual([shown]);
});
