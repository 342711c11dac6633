import type { Part } from '../seeds/parts';
import { seededRandom } from '../seeds/seededRandom';
import { slugify } from '../seeds/slugify';

const PART_TINTS = 6;
const FIRST_SALT = 100;

/** The pieces in a pack, of classes that aren't sold singly. */
const PACK_QUANTITIES: Record<string, number> = {
  'Spark Plug': 4,
  'Glow Plug': 4,
  'Wheel Nut': 5,
  'Trim Clip': 10,
};

const packQtyOf = (part: Part) => PACK_QUANTITIES[part.category.name] ?? 1;

/** The name contains the car only if the part fits no other model line. */
function nameOf(part: Part): string {
  const [line, ...others] = new Set(part.models.map((model) => model.line));
  const name = part.category.name;
  if (!line || others.length > 0) return `${name} ${part.brand.name}`;
  return `${name} ${line.maker.name} ${line.name}`;
}

function descriptionOf(part: Part): string {
  const lines = new Set(part.models.map(({ line }) => line.name));
  const cars = lines.size > 0 ? `for ${[...lines].join(', ')}` : 'for every car';
  return `${part.category.name} by ${part.brand.name} ${cars}`;
}

/** Some parts have no picture of their own and show that of their class. */
function imageOf(part: Part): string {
  const { drawing } = part.category;
  if (seededRandom(part.id, FIRST_SALT) < 0.1) return `/family/${drawing}.svg`;
  return `/part/${drawing}-${part.brand.id % PART_TINTS}.svg`;
}

/** The part number, masked if customers have to pay to see it. */
const publicNumberOf = ({ number, special }: Part) =>
  special?.isNumberMasked ? `${number.slice(0, 3)}...${number.slice(-2)}` : number;

/** The fields that all records of a part have in common. */
export const describePart = (part: Part) => ({
  id: part.id,
  slug: slugify(nameOf(part)),
  name: nameOf(part),
  number: publicNumberOf(part),
  description: descriptionOf(part),
  image: imageOf(part),
  packQty: packQtyOf(part),
});

export function altNumbersOf(part: Part): string[] {
  const count = Math.floor(3 * seededRandom(part.id, FIRST_SALT + 1));
  return Array.from({ length: count }, (_, index) => `${part.number}${'AB'[index]}`);
}
