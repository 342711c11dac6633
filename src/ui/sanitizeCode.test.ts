import { sanitizeCode } from './sanitizeCode';

const PLATE = 'MH12AB1234';

test.each([
  ['a pasted code loses its blanks, not its end', 'mh 12 ab 1234', '', PLATE],
  ['a pasted text that is too long stays whole', `NO ${PLATE}`, '', `NO${PLATE}`],
  ['a pasted text that is too long can be shortened', `O${PLATE}`, `NO${PLATE}`, `O${PLATE}`],
  ['a whole code takes no further character, wherever it is typed', `X${PLATE}`, PLATE, PLATE],
  ['a code grows until it is whole', PLATE, 'MH12AB123', PLATE],
])('%s', (_, text, before, kept) => {
  expect(sanitizeCode(text, before, PLATE.length)).toBe(kept);
});
