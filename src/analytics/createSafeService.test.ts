import { recorder } from '@/platform/recorder.web';
import { createSafeService } from './createSafeService';

const mistake = new Error('The car has no picture');

test.each([
  [
    'throws',
    () => {
      throw mistake;
    },
  ],
  ['rejects', () => Promise.reject(mistake)],
])('a report that %s is logged, and the caller gets no error', async (_what, send) => {
  const shown = jest.spyOn(console, 'error').mockReturnValue();
  recorder.clear();
  await createSafeService({ send }).send();
  expect(shown).toHaveBeenCalledWith(mistake);
  expect(recorder.calls('crashLog', 'recordError')).toEqual([[mistake, 'report']]);
});
