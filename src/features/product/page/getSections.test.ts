import { initialState } from '@/store/productReducer';
import { samplePart, sampleOffer } from '../../../../test/samples';
import { getSections } from './getSections';

const NONE = {
  isReplacementCount: 0,
  isReplacementMinPrice: 0,
  isOemReplacementCount: 0,
  isOemReplacementMinPrice: 0,
  isRelatedCount: 0,
  isRelatedMinPrice: 0,
};

test('only what the page has is linked', () => {
  const part = { ...samplePart, attributes: [{ name: 'Weight', value: '1 kg' }] };
  const product = { ...initialState, suppliers: [sampleOffer] };
  const names = (counts?: typeof NONE) =>
    getSections(part, product, counts).map(({ name }) => name);
  expect(names()).toEqual(['Sellers', 'Specification']);
  expect(names({ ...NONE, isRelatedCount: 3 })).toEqual(['Related', 'Sellers', 'Specification']);
});

test.each([
  ['there are no others', { isOemReplacementCount: 2 }, 'oem'],
  ['nobody offers the others', { isReplacementCount: 3, isOemReplacementMinPrice: 500 }, 'oem'],
  ['nobody offers any', { isReplacementCount: 3 }, 'aftermarket'],
  [
    'the others are dearer',
    { isReplacementCount: 3, isReplacementMinPrice: 900, isOemReplacementMinPrice: 500 },
    'aftermarket',
  ],
])('where replacements are when %s', (_case, counts, target) => {
  const all = { ...NONE, isOemReplacementCount: 1, ...counts };
  expect(getSections(samplePart, initialState, all)).toEqual([{ name: 'Replacements', target }]);
});
