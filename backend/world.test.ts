/*
 * Checks that two worlds made from the same seeds share no wallet, so tests can change one freely.
 */
import { EMAILS } from './seeds/customers';
import { createWorld } from './world';

test('spending money in one backend leaves the wallets of another unchanged', () => {
  const [spent, fresh] = [createWorld(), createWorld()].map(
    ({ customers }) => customers.withEmail(EMAILS.business)?.wallet,
  );
  // With a shared wallet object, this zero would also appear in `fresh`.
  if (spent) spent.totalBalance = 0;
  expect(fresh?.totalBalance).toBe(3_750_000);
});
