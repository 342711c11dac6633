import { rootReducer } from './rootReducer';

test('an action that concerns nobody leaves the very same state', () => {
  const state = rootReducer(undefined, { type: 'start' });
  expect(rootReducer(state, { type: 'nothing' })).toBe(state);
});
