/*
 * Puts a throwing and a rejecting function through createSafeService: the awaited call must
 * resolve, and the same error object must arrive at the console and the crash log.
 */
import { recorder } from '@/platform/recorder.web';
import { createSafeService } from './createSafeService';

const error = new Error('The car has no picture');

test.each([
  [
    'throws',
    () => {
      throw error;
    },
  ],
  ['rejects', () => Promise.reject(error)],
])('a report that %s is logged, and the caller gets no error', async (_what, send) => {
  const consoleError = jest.spyOn(console, 'error').mockReturnValue();
  recorder.clear();
  await createSafeService({ send }).send();
  expect(consoleError).toHaveBeenCalledWith(error);
  expect(recorder.calls('crashLog', 'recordError')).toEqual([[error, 'report']]);
});
