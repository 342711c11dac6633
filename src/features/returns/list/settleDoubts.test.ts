import type { ReturnableSalesItem, SalesReturn } from '@/api/records/returns';
import { SLOW_TIMEOUT_MS } from '@/features/orders/returnsApi';
import { samplePackage } from '../../../../test/samplePackage';
import {
  changePreparedReturns,
  forgetPreparedReturns,
  getPreparedReturns,
} from '../preparedReturns';
import { beginDoubt, isInDoubt } from '../returnsInDoubt';
import { settleMade, settleMissing } from './settleDoubts';

const HER = 7;
const SENT_AT = 1_800_000_000_000;
const LATE = SLOW_TIMEOUT_MS + 1;

const delivered = { salesItemId: 5, partId: 12, forwardShipment: 3 } as ReturnableSalesItem;
const prepared = samplePackage(HER, delivered);
const made = {
  created: SENT_AT / 1000 + 2,
  partId: 12,
  forwardShipmentId: 3,
  reasonCode: prepared.reasonCode,
  qty: 1,
} as SalesReturn;
const other = { ...made, partId: 13 };
const older = { ...made, created: made.created - 600 };

const now = jest.spyOn(Date, 'now');
afterAll(() => now.mockRestore());
afterEach(() => forgetPreparedReturns(HER));

test.each([
  ['is there', [made], 5_000, { isPrepared: false, isOpen: false }],
  ['may still come', [other, older], 5_000, { isPrepared: true, isOpen: true }],
  ['may be on the next page', [other], LATE, { isPrepared: true, isOpen: true }],
  ['never came', [other, older], LATE, { isPrepared: true, isOpen: false }],
  ['is sought with a clock set back', [older], -LATE, { isPrepared: true, isOpen: false }],
])('a return that %s', (_what, shown, passedMs, expected) => {
  now.mockReturnValue(SENT_AT);
  changePreparedReturns(HER, () => [prepared]);
  beginDoubt(prepared);
  now.mockReturnValue(SENT_AT + passedMs);
  settleMade(HER, shown);
  settleMissing(HER, shown, false);
  const isPrepared = getPreparedReturns(HER).length > 0;
  expect({ isPrepared, isOpen: isInDoubt(prepared) }).toEqual(expected);
});

test('a return that was asked for again may still come', () => {
  now.mockReturnValue(SENT_AT);
  beginDoubt(prepared);
  now.mockReturnValue(SENT_AT + LATE);
  beginDoubt(prepared);
  settleMissing(HER, [], true);
  expect(isInDoubt(prepared)).toBe(true);
  now.mockReturnValue(SENT_AT + 2 * LATE);
  settleMissing(HER, [], true);
  expect(isInDoubt(prepared)).toBe(false);
});
