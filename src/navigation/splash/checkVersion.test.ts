import { checkVersion } from './checkVersion';

test.each([
  ['4.9.0', '4.10.0', true],
  ['4.10.0', '4.9.9', false],
  ['4.9.9', '5.0.0', true],
  ['5.0.0', '4.99.99', false],
  ['4.9.1', '4.9.2', true],
  ['4.9.2', '4.9.2', false],
  // Missing pieces count as 0, pieces beyond the third don't count.
  ['4.10', '4.10.0', false],
  ['4', '4.0.1', true],
  ['4.10.0', '4.10.0.9', false],
  // An update to 4.10.1 is never forced.
  ['1.0.0', '4.10.1', false],
  ['1.0.0', '4.10.01', false],
  ['1.0.0', '4.10.2', true],
  // Pieces that aren't numbers are skipped.
  ['4.x.1', '4.9.2', true],
  ['4.10.0', 'next', false],
  ['4.9.0-beta', '4.9.1', true],
])('%s is older than %s: %s', (currentVersion, latestVersion, isOlder) => {
  expect(checkVersion({ currentVersion, latestVersion })).toBe(isOlder);
});
