/*
 * Checks how the phone's permission and the saved choice combine into one answer, and when reading
 * that answer also writes it back and reports it to CleverTap.
 */
import { deviceStorage } from '@/platform/deviceStorage';
import { recorder } from '@/platform/recorder.web';
import { standIns } from '@/platform/standIns.web';
import { readPushChoice } from './pushChoice';

const KEY = 'notificationPermission';

// Columns are permission, saved choice, result and reports. An allowed phone with a saved choice
// reports nothing; a missing choice or a refused permission saves and reports the result.
test.each([
  ['granted', undefined, true, [true]],
  ['granted', 'denied', false, []],
  ['granted', 'granted', true, []],
  ['blocked', 'granted', false, [false]],
  ['denied', undefined, false, [false]],
] as const)(
  'permission %s, choice %s: push is %s',
  async (permission, saved, isWanted, reported) => {
    standIns.setPermission('notifications', permission);
    deviceStorage.remove(KEY);
    if (saved) deviceStorage.set(KEY, saved);
    recorder.clear();
    expect(await readPushChoice()).toBe(isWanted);
    expect(deviceStorage.getString(KEY)).toBe(isWanted ? 'granted' : 'denied');
    const properties = recorder.calls('cleverTap', 'setProfile');
    expect(properties).toEqual(reported.map((choice) => [{ 'MSG-push': choice }]));
  },
);
