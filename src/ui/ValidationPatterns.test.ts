import { companyNameValidator } from './companyNameValidator';
import { getParameterByName } from './getParameterByName';
import { ADDRESS, EMAIL, GST, NAME, PHONE, URL_REGEX, VIN } from './ValidationPatterns';

test.each([
  [EMAIL, 'Asha.Rao+Parts@Mail.Example.IN', true],
  [EMAIL, 'asha@mail', false],
  [EMAIL, 'asha@mail.example', false],
  [VIN, 'MA3EYD81S00123456', true],
  [VIN, 'MA3EYD81S0012345', false],
  [VIN, 'MA3EYD81S0012345O', false],
  [VIN, 'ma3eyd81s00123456', false],
  [GST, '27AAPFU0939F1ZV', true],
  [GST, '27aapfu0939f1zv', false],
  [NAME, '', false],
  [PHONE, '', true],
  [ADDRESS, '12/4, "Shanti" (2nd floor); M.G. Road #3 & Co.', true],
  [ADDRESS, 'House\\12', false],
  [URL_REGEX, 'https://abcdef', true],
  [URL_REGEX, 'ftp://video.example', false],
])('%p matches "%s": %p', (pattern, text, isMatch) => {
  expect(pattern.test(text)).toBe(isMatch);
});

test.each([
  ['Rao & Sons', true],
  ['A1.', true],
  ['AB', false],
  ['A B', false],
  ['A--', false],
  ['Rao_Sons', false],
])('the company name "%s" is acceptable: %p', (name, isAcceptable) => {
  expect(companyNameValidator(name)).toBe(isAcceptable);
});

test.each([
  ['https://tarvel.example/?q=1&filter[brand]=A+B%26C#top', 'A B&C'],
  ['https://tarvel.example/?filter[brand]=&q=1', ''],
  ['https://tarvel.example/?filter[brand]', ''],
  ['https://tarvel.example/?filter[brand]=100%', '100%'],
  ['https://tarvel.example/?xfilter[brand]=A', null],
])('the brand filter of %s is %p', (url, value) => {
  expect(getParameterByName('filter[brand]', url)).toBe(value);
});
