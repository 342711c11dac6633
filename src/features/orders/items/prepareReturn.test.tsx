/*
 * Runs the prepareReturn thunk against a real store and checks which way it ends: the choice of
 * units, the screen of prepared returns, or an alert. Prepared returns are set up per customer
 * through changePreparedReturns, and the last test makes the backend fail to cover a missing
 * profile.
 */
import { act } from '@testing-library/react-native';
import { getMainRoute } from '@/api/navigationService';
import { changePreparedReturns } from '@/features/returns/preparedReturns';
import type {
  ReturnCandidate,
  ReturnsPackage,
  ReturnsPackageItem,
} from '@/features/returns/ReturnsPackage';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { sampleProfile } from '../../../../test/samples';
import { signIn } from '../../../../test/signIn';
import { prepareReturn } from './prepareReturn';

const candidate = { salesItemId: 5, canReturnQty: 2 } as ReturnCandidate;

/**
 * Replaces all prepared returns of the customer with one package that holds qty units of the
 * candidate.
 */
const prepare = (customerId: number, qty: number) =>
  changePreparedReturns(customerId, () => [
    {
      id: 'a',
      customerId,
      items: [{ ...candidate, qty } as ReturnsPackageItem],
    } as ReturnsPackage,
  ]);

/**
 * Renders an empty screen with the store before dispatching, then returns the mock and the alert
 * state as they are once the thunk has finished.
 */
async function startReturn(store: AppStore) {
  renderScreen(() => null, { store });
  const choose = jest.fn();
  await act(() => store.dispatch(prepareReturn([candidate], choose)));
  return { choose, alert: store.getState().alert };
}

/**
 * With the profile already in the store, the thunk has no need to request it.
 */
function createStoreWithProfile(isBlockedRma = false) {
  const store = createStore();
  store.dispatch(getProfileInfoSuccess({ ...sampleProfile, isBlockedRma }));
  return store;
}

// Prepared returns are changed without going through a store, so a new store doesn't clear them.
// Both customer ids used here are emptied to keep the tests independent.
afterEach(() => [sampleProfile.id, 99].forEach((id) => changePreparedReturns(id, () => [])));

// The candidate has 2 returnable units. One prepared by this customer leaves 2 - 1 = 1, while the
// 2 prepared by customer 99 take nothing away.
test.each([
  ['nothing is prepared', () => undefined, 2],
  ['one unit is prepared', () => prepare(sampleProfile.id, 1), 1],
  ['another customer has prepared all units', () => prepare(99, 2), 2],
])(
  'when %s, the units that this customer hasn’t prepared can be returned',
  async (_, arrange, canReturnQty) => {
    arrange();
    const { choose } = await startReturn(createStoreWithProfile());
    expect(choose).toHaveBeenCalledWith([{ ...candidate, canReturnQty }]);
  },
);

test('if all units are prepared already, the prepared returns open', async () => {
  // 2 of 2 units are taken, so nothing is left to choose.
  prepare(sampleProfile.id, 2);
  const { choose } = await startReturn(createStoreWithProfile());
  expect(choose).not.toHaveBeenCalled();
  expect(getMainRoute()?.name).toBe('PreparedReturns');
});

test('a customer who is blocked from returns sees why', async () => {
  const { choose, alert } = await startReturn(createStoreWithProfile(true));
  expect(choose).not.toHaveBeenCalled();
  expect(alert.alertMessage).toMatch(/^Self-return option is suspended/);
});

test('a profile that has failed to load is requested again', async () => {
  const store = createStore();
  await signIn(store);
  await backend.misbehave({ path: '/customer/profile', status: 500, body: { detail: 'Busy' } });
  const { choose, alert } = await startReturn(store);
  expect(choose).not.toHaveBeenCalled();
  expect(alert.timeoutAlertParams?.message).toBe('Busy');

  // The same store is used again: the failed request must not keep the second attempt from loading
  // the profile.
  await backend.behave();
  expect((await startReturn(store)).choose).toHaveBeenCalledWith([candidate]);
});
