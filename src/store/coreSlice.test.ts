/*
 * Folds sequences of actions through the core reducer to check what a failed request leaves of an
 * earlier success. A failed PIN check keeps the stored PIN beside the new error, whereas a failed
 * app status check drops the stored status.
 */
import type { PinInfo } from '@/api/records/customer';
import * as core from './coreSlice';

const pune: PinInfo = {
  pin: 411001,
  city: 'Pune',
  state: 'Maharashtra',
  expressAvailable: true,
  checkoutBlocked: false,
  checkoutBlockedMessage: '',
  onlyIndiaPost: false,
};
const wrongPin = { detail: 'No such PIN', status: 404 };

test('a failed check keeps the last good PIN', () => {
  const failed = [
    core.requestPinInfo(),
    core.receiveValidatePin(pune),
    core.requestPinInfo(),
    core.receiveErrorPinInfo(wrongPin),
  ].reduce(core.coreReducer, core.initialState);
  expect(failed).toEqual({ ...core.initialState, pinInfo: pune, pinInfoError: wrongPin });
  // PIN and error are cleared independently: clearPinError leaves the PIN, and a null result
  // removes the PIN but leaves the error.
  expect(core.coreReducer(failed, core.clearPinError()).pinInfo).toEqual(pune);
  expect(core.coreReducer(failed, core.receiveValidatePin(null))).toMatchObject({
    pinInfo: null,
    pinInfoError: wrongPin,
  });
});

test('a refused app version replaces an earlier accepted status', () => {
  const refused = { detail: 'Please update the app', status: 406 };
  const state = [
    core.requestAppStatus(),
    core.receiveAppStatus({ status: 200 }),
    core.receiveErrorAppStatus(refused),
  ].reduce(core.coreReducer, core.initialState);
  expect(state).toEqual({ ...core.initialState, appStatusError: refused });
});
