/*
 * Checks the names, models and order that `nameModifications` gives to modifications.
 * `modification` builds a reply from shared defaults and the given facts, so two calls without
 * facts make a pair of twins. The cases read results by position, which makes the start dates part
 * of their setup: the earliest start comes out first.
 */
import type { ModificationReply } from '../records/vehicles';
import { nameModifications } from './nameModifications';

const record = (id: number, name: string) => ({ id, name, slug: name });

/**
 * Each record needs its own id. Twins are counted in a set of ids, so two records with the same id
 * would count as one car and get neither codes nor power in the name.
 */
let lastId = 0;
const modification = (facts: Partial<ModificationReply> = {}): ModificationReply => ({
  ...record(++lastId, '1.2'),
  engine_type: 'Petrol',
  engine_codes: '',
  engine_liters: 1.2,
  emissionNorms: '',
  date_start: '201003',
  parent: {
    car_maker: record(1, 'Tata'),
    model_line: record(2, 'Nexon'),
    model: { id: 3, name: 'Nexon I', image: '/3.jpg' },
  },
  ...facts,
});

const namesOf = (...modifications: ModificationReply[]) =>
  nameModifications(modifications).map(({ name }) => name);

test.each<[string, Partial<ModificationReply>, string]>([
  ['nothing more', {}, '1.2/Petrol/'],
  ['its engine codes', { engine_codes: 'K12M', engine_power: 90 }, '1.2/Petrol/K12M'],
  ['its power', { engine_power: 90 }, '1.2/Petrol/90h.p.'],
  ['its power and norms', { engine_power: 90, emissionNorms: 'BS IV' }, '1.2/Petrol/90h.p./BS IV'],
])('a modification with a twin has %s in its name', (_what, facts, name) => {
  // 199901 sorts before the default 201003, so the modification under test is at index 1.
  const twin = modification({ date_start: '199901' });
  expect(namesOf(twin, modification(facts))[1]).toBe(name);
});

test('a modification with another engine or model is no twin', () => {
  const { parent } = modification();
  const others = [
    modification({ engine_type: 'Diesel' }),
    modification({ engine_liters: 1.3 }),
    modification({ parent: { ...parent, model: { ...parent.model, id: 4 } } }),
  ];
  // Starts first, so its name is at index 0. Each of the others differs in one part of the twin
  // key, so K12M stays out of the name.
  const one = modification({ engine_codes: 'K12M', emissionNorms: 'BS IV', date_start: '199901' });
  expect(namesOf(one, ...others)[0]).toBe('1.2/Petrol/BS IV');
});

test('the model line stands in for a missing model', () => {
  const { parent } = modification();
  const [car] = nameModifications([modification({ parent: { ...parent, model: null as never } })]);
  expect(car?.model).toMatchObject({ id: 2, name: 'Nexon' });
});

test('modifications are sorted by start, name and power, and have the years of their model', () => {
  // With the same codes, both strong and weak are named "A/Petrol/X", so only the power can decide
  // their order.
  const strong = modification({ name: 'A', engine_power: 90, engine_codes: 'X' });
  const weak = modification({ name: 'A', engine_power: 70, engine_codes: 'X' });
  const b = modification({ name: 'B' });
  const old = modification({ name: 'C', date_start: '200411', date_end: '20090731' });
  const sorted = nameModifications([strong, b, weak, old]);
  expect(sorted.map(({ id }) => id)).toEqual([old.id, weak.id, strong.id, b.id]);
  expect(sorted[0]?.model).toEqual({
    id: 3,
    name: 'Nexon I',
    year: { min: '11.2004', max: '07.2009' },
  });
  expect(sorted[1]?.model.year).toEqual({ min: '03.2010', max: null });
});
