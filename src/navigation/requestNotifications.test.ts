import { standIns } from '@/platform/standIns.web';
import { requestNotifications } from './requestNotifications';

test('from Android 13 on, points to the system settings after the fourth refusal', async () => {
  standIns.setPermission('notifications', 'granted');
  expect(await requestNotifications()).toBe(false);

  standIns.setPermission('notifications', 'denied');
  const results = [];
  for (let run = 1; run <= 5; run += 1) results.push(await requestNotifications());
  expect(results).toEqual([false, false, false, true, true]);
});

test('before Android 13, points to the system settings after the first refusal', async () => {
  standIns.setAndroidApiLevel(32);
  standIns.setPermission('notifications', 'blocked');
  expect(await requestNotifications()).toBe(true);
});
