import { EMAILS } from '../backend/seeds/customers';
import { journey } from './journey';
import { wander } from './monkey/wander';
import { startSignedIn } from './startSignedIn';

const CUSTOMERS = Object.values(EMAILS);
const SEEDS = (process.env.MONKEY_SEEDS ?? '1,2').split(',').map(Number);
const TAPS = Number(process.env.MONKEY_TAPS ?? 30);

// Only to end a test that hangs: a tap takes less than a second.
journey.setTimeout(180_000 + TAPS * 3_000);

for (const seed of SEEDS) {
  journey(`the app works while customer ${seed} taps at random`, async ({ page, backend }) => {
    await startSignedIn(page, backend, CUSTOMERS[seed % CUSTOMERS.length]);
    await wander(page, backend, seed, TAPS);
  });
}
