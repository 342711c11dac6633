/*
 * Checks with fake timers that restoring photos doesn't wait forever for a download.
 */
import { files } from '@/platform/files';
import { restorePhotos } from './restorePhotos';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a photo whose download hangs is restored without its file after 10 s', async () => {
  // This promise never settles, so only the timeout can end the wait.
  jest.spyOn(files, 'download').mockReturnValue(new Promise(() => undefined));
  const metadata = { type: 'part', name: 'a', path: 'uid/a.webp', time: 0 };
  const restoring = restorePhotos([metadata]);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await restoring).toMatchObject([{ file: undefined, metadata }]);
});
