import { remoteConfig } from '@/platform/remoteConfig';
import { loadSupportFormConfig } from './SupportFormConfig';

test('the last known questions are used if the remote configuration takes longer than 5 s', async () => {
  const { questions } = await loadSupportFormConfig();
  jest.spyOn(remoteConfig, 'fetchAndActivate').mockReturnValue(new Promise(() => undefined));
  jest.useFakeTimers();
  const loading = loadSupportFormConfig();
  await jest.advanceTimersByTimeAsync(5000);
  expect((await loading).questions).toEqual(questions);
  expect(questions).not.toHaveLength(0);
  jest.useRealTimers();
});
