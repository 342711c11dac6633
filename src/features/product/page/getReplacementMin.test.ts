import { getReplacementMin } from './getReplacementMin';

test.each([
  ['without replacements there is no kind', [0, 0], [0, 0], undefined, 0],
  ['a kind without offers has the price 0', [3, 0], [0, 0], 'isReplacement', 0],
  ['the only kind is returned', [0, 0], [2, 500], 'isOemReplacement', 500],
  ['a kind with offers wins over one without', [3, 0], [2, 500], 'isOemReplacement', 500],
  ['cheaper aftermarket parts win', [3, 300], [2, 500], 'isReplacement', 300],
  ['cheaper OEM parts win', [3, 600], [2, 500], 'isOemReplacement', 500],
  ['at equal prices the aftermarket parts win', [3, 500], [2, 500], 'isReplacement', 500],
] as const)('%s', (_case, [count, price], [oemCount, oemPrice], type, value) => {
  const counts = {
    isReplacementCount: count,
    isReplacementMinPrice: price,
    isOemReplacementCount: oemCount,
    isOemReplacementMinPrice: oemPrice,
    isRelatedCount: 9,
    isRelatedMinPrice: 100,
  };
  expect(getReplacementMin(counts)).toEqual({ value, ...(type && { type }) });
});
