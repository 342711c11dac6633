/*
 * Checks the device reducer where an action does more than copy one value: the platform also
 * decides the header offset, and the old version brings a notification setting with it.
 */
import { SET_OLD_APP_VERSION, SET_PLATFORM_OS } from './actionTypes';
import { setAppVersion, setBuildNumber } from './deviceActions';
import { deviceReducer, initialState } from './deviceReducer';

test.each([
  ['ios', 20],
  ['android', 0],
])('on %s the header starts %i lower', (platformOS, iosBarHeader) => {
  const state = deviceReducer(initialState, { type: SET_PLATFORM_OS, platformOS });
  expect(state).toMatchObject({ platformOS, iosBarHeader });
});

test('the data of an earlier version includes its notification setting', () => {
  const state = deviceReducer(
    { ...initialState, notificationIOS: true },
    { type: SET_OLD_APP_VERSION, oldAppVersion: '1.0.0', notificationIOS: false },
  );
  // notificationIOS was true before, so equality with the initial false shows that the action's
  // value overwrites the stored one.
  expect(state).toEqual({ ...initialState, oldAppVersion: '1.0.0', offlineLoadedDevice: true });
});

test('the app’s version and build are kept apart', () => {
  const state = [setAppVersion('2.1.0'), setBuildNumber('77')].reduce(deviceReducer, initialState);
  expect(state).toMatchObject({ appVersion: '2.1.0', buildNumber: '77' });
});
