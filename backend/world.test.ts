import { EMAILS } from './seeds/customers';
import { createWorld } from './world';

test('what customers spend in one backend they still have in the next', () => {
  const [spent, fresh] = [createWorld(), createWorld()].map(
    ({ customers }) => customers.withEmail(EMAILS.business)?.wallet,
  );
  if (spent) spent.totalBalance = 0;
  expect(fresh?.totalBalance).toBe(3_750_000);
});
