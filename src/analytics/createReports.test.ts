/*
 * Runs a report that fails at once and one that fails through its promise: both must reach the
 * console and the crash log, while the caller's await goes through.
 */
import { recorder } from '@/platform/recorder.web';
import { createReports } from './createReports';

const mistake = new Error('The car has no picture');

test.each([
  [
    'throws',
    () => {
      throw mistake;
    },
  ],
  ['is refused', () => Promise.reject(mistake)],
])('a report that %s is logged, and stops nobody', async (_what, send) => {
  const shown = jest.spyOn(console, 'error').mockReturnValue();
  recorder.clear();
  await createReports({ send }).send();
  expect(shown).toHaveBeenCalledWith(mistake);
  expect(recorder.calls('crashLog', 'recordError')).toEqual([[mistake, 'report']]);
});
