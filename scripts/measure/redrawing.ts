import { EMAILS } from '../../backend/seeds/customers';
import { seedIds } from '../../backend/seeds/seedIds';
import { startFromMenu } from '../../e2e/addressSteps';
import { button } from '../../e2e/controls';
import { fillCart } from '../../e2e/checkoutSteps';
import { startSignedIn } from '../../e2e/startSignedIn';
import { countRedrawn, followDrawing } from './countRedrawn';
import type { Figure } from './Figure';
import { withApp } from './withApp';

const { offers, parts } = seedIds;

/**
 * The pictures of the cart's lines. While one quantity is being saved, the controls of all lines are
 * disabled, so they re-render. Pictures must not.
 */
const PART_OF_LINE = '[role=group] [tabindex]:has(img)';

const countLines = () =>
  withApp(async (page, backend) => {
    await followDrawing(page);
    const cart = { [offers.ordinary]: 1, [offers.withTwoInStock]: 1, [10 * parts.soldInFours]: 4 };
    await fillCart(backend, EMAILS.plain, cart);
    await startSignedIn(page, backend);
    await page.goto('/');
    await button(page, /^Cart, /).tap();
    await page
      .getByRole('button', { name: 'PROCEED TO CHECKOUT', disabled: false })
      .first()
      .waitFor();
    await page.waitForLoadState('networkidle');
    return countRedrawn(page, PART_OF_LINE, async () => {
      await button(page, 'Increase quantity').first().tap();
      await page.getByText('Product quantity was updated').waitFor();
    });
  });

const countFields = () =>
  withApp(async (page, backend) => {
    await followDrawing(page);
    await startSignedIn(page, backend);
    await startFromMenu(page, 'Addresses');
    await button(page, 'ADD NEW ADDRESS').tap();
    const name = page.getByPlaceholder('First Name');
    await name.fill('Ash');
    await page.waitForLoadState('networkidle');
    return countRedrawn(page, 'input, textarea', () => name.press('a'));
  });

export async function measureRedrawing(): Promise<Figure[]> {
  return [
    { name: 'Lines redrawn by a changed quantity', value: await countLines(), target: 1 },
    { name: 'Fields redrawn by a typed letter', value: await countFields(), target: 1 },
  ];
}
