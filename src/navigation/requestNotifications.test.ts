import { standIns } from '@/platform/standIns.web';
import { requestNotifications } from './requestNotifications';

test('points to the system settings from the fourth refusal on', async () => {
  standIns.setPermission('notifications', 'granted');
  expect(await requestNotifications()).toBe(false);

  standIns.setPermission('notifications', 'denied');
  const answers = [];
  for (let run = 1; run <= 5; run += 1) answers.push(await requestNotifications());
  expect(answers).toEqual([false, false, false, true, true]);
});

test('before Android 13 the first refusal counts', async () => {
  standIns.setAndroidApiLevel(32);
  standIns.setPermission('notifications', 'blocked');
  expect(await requestNotifications()).toBe(true);
});
