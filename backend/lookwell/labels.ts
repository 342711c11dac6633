/*
 * Words the questions and answers about a car. An `option` gets a car that has the value: where
 * the value is just an id, as for a maker, the label comes from the car, otherwise from the value
 * itself.
 */
import type { Car } from '../seeds/vehicles';
import type { CarFact } from './facts';

/**
 * A missing or empty date gives "now", so a variant still being built reads like "2015 - now".
 */
const yearOf = (date = '') => date.slice(0, 4) || 'now';

export const nameCar = ({ model: { line }, modification }: Car) =>
  `${line.maker.name} ${line.name} ${modification.name}/${modification.engine_type}`;

/** Tells apart the cars of one model line. */
function nameVariant({ modification }: Car): string {
  const { name, engine_type, engine_codes, emissionNorms, date_start, date_end } = modification;
  // Empty details are left out, so no double slashes appear.
  const engine = [name, engine_type, engine_codes, emissionNorms].filter(Boolean).join('/');
  return `${engine} ${yearOf(date_start)} - ${yearOf(date_end)}`;
}

/** For each fact about the car, the question to the customer and the label of an answer. */
export const LABELS: Record<
  CarFact,
  { question: string; option: (car: Car, value: string | number) => string }
> = {
  brand: { question: 'Select the car maker', option: ({ model }) => model.line.maker.name },
  line: { question: 'Select the model', option: ({ model }) => model.line.name },
  year: { question: 'Select the year', option: (_, year) => String(year) },
  engineFuel: { question: 'Select the fuel', option: (_, fuel) => String(fuel) },
  engineLitres: {
    question: 'Select the engine',
    // Zero litres stands for an electric car; 1 becomes "1.0 L".
    option: (_, litres) => (litres ? `${Number(litres).toFixed(1)} L` : 'Electric Motor'),
  },
  vehicle: { question: 'Select the variant of your car', option: nameVariant },
};
