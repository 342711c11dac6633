import { mainOfferId } from '../catalogue/offers';
import { createCategories } from './categories';
import { FIRST_PART_ID } from './parts';
import { PLATES } from './plates';
import { SPECIAL_PARTS } from './specialParts';
import { createVehicles } from './vehicles';

const { makers, lines, cars } = createVehicles();
const categories = createCategories();

function idOf(list: { id: number; name: string }[], name: string): number {
  const entry = list.find((candidate) => candidate.name === name);
  if (!entry) throw new Error(`The seeds hold no ${name}`);
  return entry.id;
}

/** The first car of a model line, or a later one. */
function carId(line: string, index = 0): number {
  const car = cars.filter(({ model }) => model.line.name === line)[index];
  if (!car) throw new Error(`The seeds hold no ${line}`);
  return car.modification.id;
}

const partIds = Object.fromEntries(
  Object.keys(SPECIAL_PARTS).map((name, index) => [name, FIRST_PART_ID + index]),
) as Record<keyof typeof SPECIAL_PARTS, number>;

/** The ids of records that every backend has, by names for use in tests. */
export const seedIds = {
  parts: partIds,
  offers: {
    ordinary: mainOfferId(partIds.ordinary),
    withTwoInStock: mainOfferId(partIds.withTwoInStock),
    /** Its seller has withdrawn it. */
    disabled: mainOfferId(partIds.withDisabledOffer) + 1,
  },
  plates: PLATES,
  categories: {
    top: idOf(categories, 'Brake System'),
    group: idOf(categories, 'Brake Pads'),
    /** Without categories below it. Holds more than one page of parts. */
    lowest: idOf(categories, 'Oil Filter'),
    fittingEveryCar: idOf(categories, 'Engine Oil'),
    /** Leads to a partner's site. */
    redirected: idOf(categories, 'Dash Camera'),
    replaced: idOf(categories, 'Choke Cable'),
    replacement: idOf(categories, 'Accelerator Cable'),
  },
  carMakers: {
    popular: idOf(makers, 'Maruti Suzuki'),
    plain: idOf(makers, 'Kia'),
    tata: idOf(makers, 'Tata'),
    tataCommercial: idOf(makers, 'Tata Commercial'),
  },
  modelLines: {
    swift: idOf(lines, 'Swift'),
    /** Has more than 400 modifications. */
    bolero: idOf(lines, 'Bolero'),
  },
  modifications: {
    /** Its service kit of original parts holds one that nobody offers and one sold in fours. */
    swift: carId('Swift'),
    /** Has the same name and fuel as `swift`, but another engine code. */
    twin: carId('Swift', 1),
    /** Two that differ only in their power and have no engine codes. */
    twinsWithoutCodes: [carId('Ace'), carId('Ace', 1)],
    stillBuilt: carId('Astor'),
    withoutOemCatalogue: carId('800'),
    withoutEngineType: carId('Gypsy'),
    /** There is no service kit of other makes for it. */
    electric: carId('Nexon EV'),
  },
};
