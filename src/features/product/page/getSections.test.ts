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

test('only sections with content are linked', () => {
  const part = { ...samplePart, attributes: [{ name: 'Weight', value: '1 kg' }] };
  const product = { ...initialState, suppliers: [sampleOffer] };
  const names = (counts?: typeof NONE) =>
    getSections(part, product, counts).map(({ name }) => name);
  expect(names()).toEqual(['Sellers', 'Specification']);
  expect(names({ ...NONE, isRelatedCount: 3 })).toEqual(['Related', 'Sellers', 'Specification']);
});

test.each([
  ['there are no aftermarket parts', { isOemReplacementCount: 2 }, 'oem'],
  ['only OEM parts have offers', { isReplacementCount: 3, isOemReplacementMinPrice: 500 }, 'oem'],
  ['neither kind has offers', { isReplacementCount: 3 }, 'aftermarket'],
  [
    'the aftermarket parts are dearer',
    { isReplacementCount: 3, isReplacementMinPrice: 900, isOemReplacementMinPrice: 500 },
    'aftermarket',
  ],
])('if %s (%j), "Replacements" leads to the section "%s"', (_case, counts, target) => {
  const all = { ...NONE, isOemReplacementCount: 1, ...counts };
  expect(getSections(samplePart, initialState, all)).toEqual([{ name: 'Replacements', target }]);
});
