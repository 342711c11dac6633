// npm run measure: prints how fast the app is, beside the targets and the last committed figures.
// "npm run measure -- --keep" saves the new figures. "npm run measure scrolling waits" takes only these two.
import { writeFileSync } from 'node:fs';
import type { Figure } from './Figure';
import committed from './figures.json';
import { measureOpenings } from './openings';
import { measurePhoneBundle } from './phoneBundle';
import { measureRedrawing } from './redrawing';
import { measureScrolling } from './scrolling';
import { measureWaits } from './waits';

const MEASUREMENTS = {
  openings: measureOpenings,
  scrolling: measureScrolling,
  waits: measureWaits,
  redrawing: measureRedrawing,
  phone: measurePhoneBundle,
};

const COMMITTED = 'scripts/measure/figures.json';
/** The best of three runs counts: other programs may have slowed down the others. */
const RUNS = 3;

async function takeBest(measure: () => Promise<Figure[]>): Promise<Figure[]> {
  const runs: Figure[][] = [];
  while (runs.length < RUNS) runs.push(await measure());
  const [first = []] = runs;
  return first.map((figure, index) => ({
    ...figure,
    value: Math.min(...runs.map((run) => run[index]?.value ?? Infinity)),
  }));
}

const toLine = ([name = '', ...values]: string[]) =>
  name.padEnd(40) + values.map((value) => value.padStart(12)).join('');

async function measure(words: string[]) {
  const last: Record<string, number> = committed;
  const all = Object.entries(MEASUREMENTS);
  const named = all.filter(([name]) => words.includes(name));
  const figures: Figure[] = [];
  for (const [name, take] of named.length > 0 ? named : all) {
    console.log(`Measuring ${name}…`);
    figures.push(...(await takeBest(take)));
  }

  console.log(toLine(['', 'now', 'target', 'committed']));
  for (const { name, value, unit = '', target } of figures) {
    const now = Number(value.toFixed(2));
    const show = (number?: number) => (number === undefined ? '' : `${number} ${unit}`);
    console.log(toLine([name, ...[now, target, last[name]].map(show)]));
    last[name] = now;
  }
  if (words.includes('--keep')) writeFileSync(COMMITTED, `${JSON.stringify(last, null, 2)}\n`);
}

void measure(process.argv.slice(2));
