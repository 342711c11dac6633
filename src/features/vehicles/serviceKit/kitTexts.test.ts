/*
 * Pins down the exact texts above a kit: the title with its optional parts, and the subtotal for
 * whole packs.
 */
import type { ServiceKitOffer } from '@/api/records/parts';
import type { ModificationInfo } from '@/api/records/vehicles';
import { sampleOffer } from '../../../../test/samples';
import { getSubtotalText, getTitleText } from './kitTexts';

/**
 * The dates differ in length, yet only their first four digits may show. The engine type comes
 * second, so it has to be found by its label and not by its position.
 */
const nexon: ModificationInfo = {
  id: 501,
  name: '1.2 Turbo',
  slug: '1_2_turbo',
  date_start: '201709',
  date_end: '20230831',
  attributes: [
    { label: 'Engine power', value: '110' },
    { label: 'Engine type', value: 'Petrol' },
  ],
  parent: {
    car_maker: { id: 4, name: 'Tata', slug: 'tata' },
    model_line: { id: 40, name: 'Nexon', slug: 'nexon' },
    model: { id: 400, name: 'Nexon I', image: '' },
  },
};

// A missing first year drops the whole range, even though the end date is known, while an empty
// end date only turns into "Now".
test.each([
  ['a car', 'Service Kit For Tata Nexon 1.2 Turbo/Petrol 2017-2023 (OEM parts)', nexon],
  [
    'a car that is still built',
    'Service Kit For Tata Nexon 1.2 Turbo/Petrol 2017-Now (OEM parts)',
    { ...nexon, date_end: '' },
  ],
  [
    'a car without a first year',
    'Service Kit For Tata Nexon 1.2 Turbo/Petrol (OEM parts)',
    { ...nexon, date_start: undefined },
  ],
  [
    'a car without an engine type',
    'Service Kit For Tata Nexon 1.2 Turbo 2017-2023 (OEM parts)',
    { ...nexon, attributes: [] },
  ],
])('the title of %s is “%s”', (_case, title, car) => {
  expect(getTitleText(car, 'oem')).toBe(title);
});

// In paise, 1 × 50,000 + 4 × 10,050 = 90,200, which is ₹902.00. The third offer has no price: it
// adds nothing, but is counted among the 3 items.
test('a kit costs what its parts will cost in the cart', () => {
  const offer = (packQty: number, price?: number): ServiceKitOffer => ({
    ...sampleOffer,
    price,
    part: { ...sampleOffer.part, packQty },
    class: { id: 1, name: 'Spark Plug', disableReturn: false },
  });
  expect(getSubtotalText([offer(1, 50_000), offer(4, 10_050), offer(1)])).toBe(
    'SUBTOTAL (3 items): ₹902.00',
  );
});
