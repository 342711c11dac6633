/*
 * Checks which prepared packages settleDoubts removes when returns are loaded. The packages of one
 * customer are prepared before each test and forgotten after it, because they are kept in module
 * state. A test puts packages in doubt first, since settleDoubts looks at no others.
 */
import type { ReturnableSalesItem, SalesReturn } from '@/api/records/returns';
import { samplePackage } from '../../../../test/samplePackage';
import {
  changePreparedReturns,
  forgetPreparedReturns,
  getPreparedReturns,
} from '../preparedReturns';
import { beginDoubt, endDoubt, isInDoubt } from '../returnsInDoubt';
import { settleDoubts } from './settleDoubts';

const HER = 7;

const delivered = { salesItemId: 5, partId: 12, forwardShipment: 3 } as ReturnableSalesItem;
const first = samplePackage(HER, delivered);
/**
 * A copy that differs only in its id, so a return that fits one package fits the other as well.
 */
const second = { ...first, id: 'second' };

/**
 * Shared by all tests, so that no two returns get the same id.
 */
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
  beginDoubt(first);
  // The part id is a string here but a number in the package; the comparison joins the fields to
  // text, so they still match.
  settleDoubts(HER, [makeReturn({ partId: '12' as never })]);
  expect(getPreparedIds()).toEqual(['second']);
  expect(isInDoubt(first)).toBe(false);
});

test('an older return of the same is another one', () => {
  beginDoubt(first);
  // The first return was made 30 seconds ago, outside the tolerance of 5 seconds; the second is
  // new, but its quantity of 2 differs from the package's 1.
  settleDoubts(HER, [makeReturn({ created: Date.now() / 1000 - 30 }), makeReturn({ qty: 2 })]);
  expect(getPreparedIds()).toEqual([first.id, 'second']);
  expect(isInDoubt(first)).toBe(true);
});

test('one return settles one package, and none of several equal ones alone', () => {
  const answered = makeReturn();
  const [newer, older] = [makeReturn(), makeReturn()];
  beginDoubt(first);
  endDoubt(first, answered.returnId);
  beginDoubt(first);
  beginDoubt(second);
  settleDoubts(HER, [newer, answered]);
  expect(getPreparedIds()).toEqual([first.id, 'second']);
  settleDoubts(HER, [newer, older, answered]);
  expect(getPreparedIds()).toEqual([]);
});
