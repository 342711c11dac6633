import { getReplacementMin } from './getReplacementMin';

test.each([
  ['none', [0, 0], [0, 0], undefined, 0],
  ['one kind without offers', [3, 0], [0, 0], 'isReplacement', 0],
  ['only original ones', [0, 0], [2, 500], 'isOemReplacement', 500],
  ['offers for the original ones only', [3, 0], [2, 500], 'isOemReplacement', 500],
  ['cheaper others', [3, 300], [2, 500], 'isReplacement', 300],
  ['cheaper original ones', [3, 600], [2, 500], 'isOemReplacement', 500],
  ['equal prices', [3, 500], [2, 500], 'isReplacement', 500],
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
