import type { ReturnableSalesItem, SalesReturn } from '@/api/records/returns';
import { samplePackage } from '../../../../test/samplePackage';
import {
  changePreparedReturns,
  forgetPreparedReturns,
  getPreparedReturns,
} from '../preparedReturns';
import { markUnconfirmed, resolveUnconfirmed, isUnconfirmed } from '../unconfirmedReturns';
import { reconcileReturns } from './reconcileReturns';

const HER = 7;

const delivered = { salesItemId: 5, partId: 12, forwardShipment: 3 } as ReturnableSalesItem;
const first = samplePackage(HER, delivered);
const second = { ...first, id: 'second' };

let newestId = 0;
/** A return of the same as the packages hold. */
const makeReturn = (facts: Partial<SalesReturn> = {}): SalesReturn => ({
  ...({ partId: 12, forwardShipmentId: 3, reasonCode: first.reasonCode, qty: 1 } as SalesReturn),
  returnId: ++newestId,
  created: Math.floor(Date.now() / 1000),
  ...facts,
});

const getPreparedIds = () => getPreparedReturns(HER).map(({ id }) => id);

beforeEach(() => changePreparedReturns(HER, () => [first, second]));
afterEach(() => forgetPreparedReturns(HER));

test('a return that is there leaves the device, also when its ids come as texts', () => {
  markUnconfirmed(first);
  reconcileReturns(HER, [makeReturn({ partId: '12' as never })]);
  expect(getPreparedIds()).toEqual(['second']);
  expect(isUnconfirmed(first)).toBe(false);
});

test('an older return of the same is another one', () => {
  markUnconfirmed(first);
  reconcileReturns(HER, [makeReturn({ created: Date.now() / 1000 - 30 }), makeReturn({ qty: 2 })]);
  expect(getPreparedIds()).toEqual([first.id, 'second']);
  expect(isUnconfirmed(first)).toBe(true);
});

test('one return settles one package, and none of several equal ones alone', () => {
  const answered = makeReturn();
  const [newer, older] = [makeReturn(), makeReturn()];
  markUnconfirmed(first);
  resolveUnconfirmed(first, answered.returnId);
  markUnconfirmed(first);
  markUnconfirmed(second);
  reconcileReturns(HER, [newer, answered]);
  expect(getPreparedIds()).toEqual([first.id, 'second']);
  reconcileReturns(HER, [newer, older, answered]);
  expect(getPreparedIds()).toEqual([]);
});
