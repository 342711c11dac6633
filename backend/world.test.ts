import { EMAILS } from './seeds/customers';
import { createWorld } from './world';

test('money spent in one backend is still there in another', () => {
  const [spent, fresh] = [createWorld(), createWorld()].map(
    ({ customers }) => customers.withEmail(EMAILS.business)?.wallet,
  );
  if (spent) spent.totalBalance = 0;
  expect(fresh?.totalBalance).toBe(3_750_000);
});
