import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';

const ALERT = {
  alertState: true,
  alertHeader: 'Your order is late',
  alertMessage:
    '<ul><li>Brake disc</li></ul><img src="x" onerror="window.isHurt = true">Read our <a href="https://tarvel.example/pages/static/contacts/">contacts</a>.',
};

journey(
  'an alert that was open when the app was closed is shown again, and its link works',
  async ({ page, backend }) => {
    await startSignedIn(page, backend);
    await page.addInitScript((alert) => {
      if (!localStorage.getItem('root\\alert')) localStorage.setItem('root\\alert', alert);
    }, JSON.stringify(ALERT));
    await page.goto('/');

    const header = page.getByText('Your order is late');
    await expect(header).toBeVisible();
    await expect(page.getByText('Brake disc')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
    await page.getByText('contacts', { exact: true }).tap();
    await expect(header).toBeHidden();
    await expect(page.getByRole('heading', { name: 'Help & Support' })).toBeVisible();
    expect(await page.evaluate(() => 'isHurt' in window)).toBe(false);
  },
);
