/*
 * Checks the order in which `groupByMaker` returns makers and the cars within a maker, using small
 * records built by a helper.
 */
import type { ModificationReply } from '@/api/records/vehicles';
import { groupByMaker } from './groupByMaker';

/**
 * Every record gets the id 1, which does no harm since makers are grouped by name. The car's name
 * joins model and date, so the expected names show the order directly.
 */
function car(maker: string, sort: number, model = 'A', date_start = '201001'): ModificationReply {
  const record = { id: 1, slug: '' };
  return {
    ...record,
    name: `${model} ${date_start}`,
    date_start,
    engine_type: '',
    engine_codes: '',
    engine_liters: 1,
    emissionNorms: '',
    parent: {
      car_maker: { ...record, name: maker, sort },
      model_line: { ...record, name: model },
      model: { ...record, name: model, image: '' },
    },
  };
}

test('makers are sorted by rank, those without a rank last', () => {
  // Fiat and Kia have a sort of 0, which counts as no rank. Ford and Audi share rank 1, where the
  // order is from Z to A.
  const makers = [car('Tata', 2), car('Kia', 0), car('Fiat', 0), car('Audi', 1), car('Ford', 1)];
  expect(groupByMaker(makers).map(({ name }) => name)).toEqual([
    'Ford',
    'Audi',
    'Tata',
    'Fiat',
    'Kia',
  ]);
});

test('a maker’s cars are sorted by model, then from old to new', () => {
  // The dates differ in length, but the model is compared first, so Indica leads whatever its date
  // is.
  const cars = [
    car('Tata', 1, 'Nexon', '201005'),
    car('Tata', 1, 'Indica', '20180101'),
    car('Tata', 1, 'Nexon', '200801'),
  ];
  const [group] = groupByMaker(cars);
  expect(group?.cars.map(({ name }) => name)).toEqual([
    'Indica 20180101',
    'Nexon 200801',
    'Nexon 201005',
  ]);
});
