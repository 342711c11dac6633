import type { ReturnableSalesItem, SalesReturn } from '@/api/records/returns';
import { SLOW_TIMEOUT_MS } from '@/features/orders/returnsApi';
import { samplePackage } from '../../../../test/samplePackage';
import {
  changePreparedReturns,
  forgetPreparedReturns,
  getPreparedReturns,
} from '../preparedReturns';
import { beginDoubt, isInDoubt } from '../returnsInDoubt';
import { settleDoubts } from './settleDoubts';

const HER = 7;
const SENT_AT = 1_800_000_000_000;

const delivered = { salesItemId: 5, partId: 12, forwardShipment: 3 } as ReturnableSalesItem;
const prepared = samplePackage(HER, delivered);
const made = {
  created: SENT_AT / 1000 + 2,
  partId: 12,
  forwardShipmentId: 3,
  reasonCode: prepared.reasonCode,
  qty: 1,
} as SalesReturn;

afterEach(() => forgetPreparedReturns(HER));

test.each([
  ['is there', made, 5_000, { isPrepared: false, isOpen: false }],
  ['may still come', { ...made, partId: 13 }, 5_000, { isPrepared: true, isOpen: true }],
  ['is older', { ...made, created: made.created - 600 }, 5_000, { isPrepared: true, isOpen: true }],
  ['never came', undefined, SLOW_TIMEOUT_MS + 1, { isPrepared: true, isOpen: false }],
])('a return that %s', (_what, shown, passedMs, expected) => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(SENT_AT);
  changePreparedReturns(HER, () => [prepared]);
  beginDoubt(prepared);
  now.mockReturnValue(SENT_AT + passedMs);
  settleDoubts(HER, shown ? [shown] : []);
  const isPrepared = getPreparedReturns(HER).length > 0;
  expect({ isPrepared, isOpen: isInDoubt(prepared) }).toEqual(expected);
});
