/*
 * Checks when reconcileReturns drops prepared packages whose response was lost. Each test starts
 * with two prepared packages of equal content, marks some as unconfirmed, passes in loaded returns
 * and compares the ids that are left. The prepared packages live in module state, so they are set
 * before and forgotten after each test.
 */
import type { ReturnableSalesItem, SalesReturn } from '@/api/records/returns';
import { samplePackage } from '../../../../test/samplePackage';
import {
  changePreparedReturns,
  forgetPreparedReturns,
  getPreparedReturns,
} from '../preparedReturns';
import { markUnconfirmed, resolveUnconfirmed, isUnconfirmed } from '../unconfirmedReturns';
import { reconcileReturns } from './reconcileReturns';

const CUSTOMER_ID = 7;

const delivered = { salesItemId: 5, partId: 12, forwardShipment: 3 } as ReturnableSalesItem;
const first = samplePackage(CUSTOMER_ID, delivered);
/**
 * Same items under another id, so content alone can't tell the two packages apart.
 */
const second = { ...first, id: 'second' };

/**
 * Counts on across the tests, so a return id that was resolved in one test is never given out
 * again in another.
 */
let newestId = 0;
/** A return with the same items as each of the packages. */
const makeReturn = (facts: Partial<SalesReturn> = {}): SalesReturn => ({
  ...({ partId: 12, forwardShipmentId: 3, reasonCode: first.reasonCode, qty: 1 } as SalesReturn),
  returnId: ++newestId,
  created: Math.floor(Date.now() / 1000),
  ...facts,
});

const getPreparedIds = () => getPreparedReturns(CUSTOMER_ID).map(({ id }) => id);

beforeEach(() => changePreparedReturns(CUSTOMER_ID, () => [first, second]));
afterEach(() => forgetPreparedReturns(CUSTOMER_ID));

test('a package that is found among the returns is removed, even if their ids are strings', () => {
  markUnconfirmed(first);
  reconcileReturns(CUSTOMER_ID, [makeReturn({ partId: '12' as never })]);
  expect(getPreparedIds()).toEqual(['second']);
  expect(isUnconfirmed(first)).toBe(false);
});

test('a return that is older or has another quantity doesn’t match', () => {
  markUnconfirmed(first);
  // Thirty seconds back is well beyond the five that are tolerated as clock difference; the second
  // return is recent but has quantity 2 instead of 1.
  reconcileReturns(CUSTOMER_ID, [
    makeReturn({ created: Date.now() / 1000 - 30 }),
    makeReturn({ qty: 2 }),
  ]);
  expect(getPreparedIds()).toEqual([first.id, 'second']);
  expect(isUnconfirmed(first)).toBe(true);
});

test('identical packages are removed only if there is a return for each of them', () => {
  const confirmed = makeReturn();
  const [newer, older] = [makeReturn(), makeReturn()];
  markUnconfirmed(first);
  resolveUnconfirmed(first, confirmed.returnId);
  markUnconfirmed(first);
  markUnconfirmed(second);
  // The confirmed return is already resolved and doesn't count, which leaves one match for two
  // identical packages: both stay. With the older one added there are two matches for two.
  reconcileReturns(CUSTOMER_ID, [newer, confirmed]);
  expect(getPreparedIds()).toEqual([first.id, 'second']);
  reconcileReturns(CUSTOMER_ID, [newer, older, confirmed]);
  expect(getPreparedIds()).toEqual([]);
});
