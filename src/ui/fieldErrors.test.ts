import type { FieldError } from 'react-hook-form';
import { selectFieldError, switchFieldError } from './fieldErrors';
import { NAME, PHONE } from './ValidationPatterns';

test.each<[FieldError, string | undefined]>([
  [{ type: 'required' }, 'This field is required.'],
  [{ type: 'minLength' }, 'Min length is 2'],
  [{ type: 'manual', message: 'Choose a car' }, 'Choose a car'],
  [{ type: 'pattern' }, 'Please enter only latin characters.'],
  [{ type: 'username' }, undefined],
])('a select field shows %j as "%s"', (error, line) => {
  expect(selectFieldError(error, { minLength: 2, pattern: NAME })).toBe(line);
});

test('a select field finds the error text of a pattern whose rule has a message, too', () => {
  const rules = { pattern: { value: PHONE, message: 'Unused' } };
  expect(selectFieldError({ type: 'pattern' }, rules)).toBe('Please enter valid phone number.');
});

test.each<[FieldError, string | undefined]>([
  [{ type: 'required' }, 'This field is required'],
  [{ type: 'manual', message: 'Keep one default' }, 'Keep one default'],
  [{ type: 'pattern' }, undefined],
])('a switch shows %j as "%s"', (error, line) => {
  expect(switchFieldError(error)).toBe(line);
});
