import type { Page } from '@playwright/test';
import { EMAILS } from '../backend/seeds/customers';
import { fillIn, startFromMenu } from './addressSteps';
import { button, tapUntil } from './controls';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';

const gstField = (page: Page) => page.getByPlaceholder('GST number');
const alerts = (page: Page) => page.getByRole('alert').filter({ hasText: /./ });

journey('a GST number is saved only after it has passed all checks', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await startFromMenu(page, 'Company/GST');
  await button(page, 'I want to receive GST invoices').tap();
  const refused = {
    '27ABCPM1234F1Z5': 'GST number is not unique',
    '32ABCPM1234F1A5': 'Wrong GST',
    '29ABCPM1234F1Z5': 'GST number does not match the state',
    '32ABCPM1234F1Z': 'Please enter at least 15 characters',
  };
  for (const [number, reason] of Object.entries(refused)) {
    await gstField(page).fill(number);
    await expect(alerts(page)).toHaveText([reason]);
  }
  await button(page, 'Save').tap();
  expect(await backend.requests('/profile/address')).toEqual([]);

  // A number that couldn't be checked isn't saved unchecked.
  await backend.misbehave({ path: '/address/check', status: 500 });
  await gstField(page).fill('32 abcpm9876f 1z5');
  await expect(gstField(page)).toHaveValue('32ABCPM9876F1Z5');
  await expect(alerts(page).filter({ hasText: 'The test asked for it' }).first()).toBeVisible();
  await backend.behave();
  await tapUntil(button(page, 'Save'), page.getByText('Billing address was updated'));
  await expect(page.getByText('Business with a registered GST')).toBeVisible();
  await expect(page.getByText('32ABCPM9876F1Z5')).toBeVisible();
  await expect(gstField(page)).toBeHidden();
});

journey('a customer registers a company, and adds a second address', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.newcomer);
  await backend.misbehave({ path: '/list/billing', status: 500 });
  await startFromMenu(page, 'Company/GST');
  await button(page, 'OK').tap();
  await expect(page.getByPlaceholder('Company name')).toBeHidden();
  await backend.behave();
  await button(page, 'TRY AGAIN').tap();

  await fillIn(page, {
    'Company name': 'Iyer & Co',
    Mobile: '9847012345',
    'GST number': '32ABCPM9876F1Z5',
    Address: '5 Broadway, Ernakulam',
    Pincode: '560001',
  });
  await expect(alerts(page)).toHaveText([
    'The PIN should be valid and match the state from your address and GST number',
  ]);
  await fillIn(page, { Pincode: '682011' });
  await expect(page.getByText('Kochi, Kerala, India')).toBeVisible();
  await expect(alerts(page)).toHaveCount(0);
  await button(page, 'SAVE').tap();
  await expect(page.getByText('Business with a registered GST')).toBeVisible();
  await expect(page.getByPlaceholder('Company name')).toHaveValue('Iyer & Co');

  await button(page, 'ADD NEW ADDRESS').tap();
  await fillIn(page, {
    'GST number': '29ABCPM9876F1Z5',
    Mobile: '9847012345',
    Address: '24 Commercial Street, Tasker Town',
    Pincode: '560001',
  });
  await expect(page.getByText('Bengaluru, Karnataka, India')).toBeVisible();
  await button(page, 'SAVE').tap();
  await expect(page.getByText('29ABCPM9876F1Z5')).toBeVisible();

  // An address can't be moved to another state of India.
  await button(page, /^Edit 24 Commercial Street/).tap();
  await fillIn(page, { Pincode: '682011' });
  await expect(alerts(page)).toHaveText(['State in PIN and in Address is not the same']);
  await expect(page.getByText('Bengaluru, Karnataka, India')).toBeVisible();
});
