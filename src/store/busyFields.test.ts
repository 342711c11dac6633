/*
 * Starts the root reducer with no state and checks that loading flags in the saved states are
 * listed in `omittedFields`.
 */
import { rootReducer } from './rootReducer';
import { omittedFields, UNSAVED_STATES } from './savedStates';

const states = Object.entries(rootReducer(undefined, { type: 'start' })).filter(
  ([name]) => !name.endsWith('Api') && !(UNSAVED_STATES as readonly string[]).includes(name),
);

test.each(states)('the loading flags of %s are not saved', (name, state) => {
  // Flags are found by the end of their names, in any case.
  const flags = Object.keys(state).filter((field) => /(Fetching|Loading|Marking\w*)$/i.test(field));
  expect(omittedFields[name]).toEqual(expect.arrayContaining(flags));
});
