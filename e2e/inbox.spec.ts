import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';

journey('messages are counted, read and followed', async ({ page, backend }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await startSignedIn(page, backend);
  await page.goto('/');
  await button('Notifications, 2').tap();
  await expect(page.getByRole('link')).toHaveCount(4);
  await expect(button('Notifications')).toBeVisible();

  await page.getByRole('tab', { name: 'Orders' }).tap();
  await expect(page.getByText('Monsoon offers are here')).toBeHidden();
  await page.getByText('Your order is on its way').tap();
  await expect(page.getByRole('heading', { name: 'Orders' })).toBeVisible();
  await page.reload();
  await expect(button('Notifications')).toBeVisible();
});
