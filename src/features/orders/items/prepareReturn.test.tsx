import { act } from '@testing-library/react-native';
import { getMainRoute } from '@/api/navigationService';
import { changePreparedReturns } from '@/features/returns/preparedReturns';
import type {
  ReturnCandidate,
  ReturnsPackage,
  ReturnsPackageItem,
} from '@/features/returns/ReturnsPackage';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { createStore } from '@/store/store';
import { renderScreen } from '../../../../test/renderScreen';
import { sampleProfile } from '../../../../test/samples';
import { prepareReturn } from './prepareReturn';

const candidate = { salesItemId: 5, canReturnQty: 2 } as ReturnCandidate;

const prepare = (customerId: number, qty: number) =>
  changePreparedReturns(customerId, () => [
    {
      id: 'a',
      customerId,
      items: [{ ...candidate, qty } as ReturnsPackageItem],
    } as ReturnsPackage,
  ]);

function startReturn(isBlockedRma = false) {
  const store = createStore();
  store.dispatch(getProfileInfoSuccess({ ...sampleProfile, isBlockedRma }));
  renderScreen(() => null, { store });
  const choose = jest.fn();
  act(() => store.dispatch(prepareReturn([candidate], choose)));
  return { choose, alert: store.getState().alert.alertMessage };
}

afterEach(() => [sampleProfile.id, 99].forEach((id) => changePreparedReturns(id, () => [])));

test.each([
  ['nothing is prepared', () => undefined, 2],
  ['one unit is prepared', () => prepare(sampleProfile.id, 1), 1],
  ['another customer has prepared all units', () => prepare(99, 2), 2],
])(
  'when %s, the units that this customer hasn’t prepared can be returned',
  (_, arrange, canReturnQty) => {
    arrange();
    expect(startReturn().choose).toHaveBeenCalledWith([{ ...candidate, canReturnQty }]);
  },
);

test('if all units are prepared already, the prepared returns open', () => {
  prepare(sampleProfile.id, 2);
  expect(startReturn().choose).not.toHaveBeenCalled();
  expect(getMainRoute()?.name).toBe('PreparedReturns');
});

test('a customer who is blocked from returns sees why', () => {
  const { choose, alert } = startReturn(true);
  expect(choose).not.toHaveBeenCalled();
  expect(alert).toMatch(/^Self-return option is suspended/);
});
