/*
 * Drives the customer's garage through adding, changing, deleting and a failed load. Each journey
 * signs in first, then opens the garage through the menu, and counts cars by their edit buttons.
 * Journeys that need a special backend state arrange it before the garage is opened.
 */
import type { Page } from '@playwright/test';
import { EMAILS } from '../backend/seeds/customers';
import { button, toast } from './controls';
import { expect, journey } from './journey';
import { BOLERO, pickCar } from './pickCar';
import { startSignedIn } from './startSignedIn';

/**
 * Counts cars by the buttons whose names begin with "Edit ", so a card has to have exactly one
 * such button.
 */
const cards = (page: Page) => button(page, /^Edit /);

/**
 * Loads the home page afresh, so the sign-in has to be done before this is called.
 */
async function openGarage(page: Page) {
  await page.goto('/');
  await button(page, 'Menu').tap();
  // The header has a button of the same name, an icon.
  await button(page, 'Garage').filter({ hasText: 'Garage' }).tap();
}

journey('a garage takes its tenth car, and no more', async ({ page, backend }) => {
  // Nine saved cars are one below the limit, so a single addition reaches it.
  await startSignedIn(page, backend, EMAILS.withNineCars);
  await openGarage(page);
  await expect(cards(page)).toHaveCount(9);
  await expect(page.getByText("You can't save more than 10 cars")).toBeHidden();

  await button(page, 'ADD NEW CAR').tap();
  await pickCar(page, BOLERO);
  await button(page, 'Save').tap();
  await expect(toast(page, 'Transport was added')).toBeVisible();
  await expect(cards(page)).toHaveCount(10);
  await expect(page.getByText("You can't save more than 10 cars")).toBeVisible();
  // At ten the button goes away and the notice takes over; at nine it was the other way round.
  await expect(button(page, 'ADD NEW CAR')).toBeHidden();
});

journey('a car is changed, and then deleted', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await openGarage(page);
  await expect(cards(page)).toHaveCount(2);
  await cards(page).first().tap();
  // The escaped dot demands a literal 1.3, and the open pattern lets the option contain other text
  // around it.
  await pickCar(page, { 'Model Line': 'Swift', Year: '2007', Modification: /1\.3/ });
  await page.getByPlaceholder('VIN').fill('MA3EYD81S00123456');
  await button(page, 'Save').tap();
  await expect(page.getByText('Maruti Suzuki Swift')).toBeVisible();
  await expect(page.getByText('VIN: MA3EYD81S00123456')).toBeVisible();

  await button(page, 'Delete Maruti Suzuki Swift 1.3 2007').tap();
  const question = page.getByRole('dialog', { name: 'Delete Car' });
  // The question includes an "I" that the delete button's name lacks. The anchors require the
  // whole text, so a missing or extra part fails.
  await expect(question.getByText(/^Maruti Suzuki Swift I 1\.3 2007$/)).toBeVisible();
  await question.getByRole('button', { name: 'DELETE' }).tap();
  await expect(cards(page)).toHaveCount(1);
  await expect(page.getByText('Maruti Suzuki Swift')).toBeHidden();
  await expect(toast(page, 'Transport was removed')).toBeVisible();
});

journey('a garage that can’t be loaded isn’t taken for an empty one', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.newcomer);
  // A newcomer has no cars, so a failed load and an empty garage would look alike if the page
  // ignored the error.
  await backend.misbehave({ path: '/customer/garage', status: 500 });
  await openGarage(page);
  await expect(page.getByText('This service is currently not available.')).toBeVisible();
  await expect(page.getByText('No Cars Added')).toBeHidden();

  await backend.behave();
  await button(page, 'TRY AGAIN').tap();
  // The empty message may appear now, because the backend has really answered.
  await expect(page.getByText('No Cars Added')).toBeVisible();
  await button(page, 'ADD CAR NOW').tap();
  await expect(page.getByRole('dialog', { name: 'Add new Car' })).toBeVisible();
});
