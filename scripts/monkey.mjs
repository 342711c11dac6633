// npm run monkey: 40 simulated customers tap at random, 10,000 times in all. Each has a number, the seed of
// the random choices: "npm run monkey 17 204" repeats the runs of customers 17 and 204.
import { randomInt } from 'node:crypto';
import { buildWeb } from './build-web.mjs';
import { run } from './run.mjs';

const CUSTOMERS = 40;
const TAPS_EACH = 255;

const first = randomInt(1_000_000);
const named = process.argv.slice(2);
const seeds = named.length > 0 ? named : Array.from({ length: CUSTOMERS }, (_, i) => first + i);
await buildWeb();
await run('playwright', ['test', 'monkey.spec', '--reporter=line', '--trace=off'], {
  MONKEY_SEEDS: seeds.join(),
  MONKEY_TAPS: String(TAPS_EACH),
});
