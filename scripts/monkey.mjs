// npm run monkey: 10,000 taps by customers who don't look. With the numbers of some of them, such as
// "npm run monkey 17 204", only these tap, as they did before.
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
