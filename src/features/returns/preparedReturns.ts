import { isSameId } from '@/api/isSameId';
import { createCustomerList } from './createCustomerList';
import { STORE_NAME_PREPARED_RETURNS } from './returnConstants';
import type { ReturnCandidate, ReturnsPackage } from './ReturnsPackage';
import { clearUnconfirmedReturns } from './unconfirmedReturns';

const allPrepared = createCustomerList<ReturnsPackage>(STORE_NAME_PREPARED_RETURNS);

/** The returns that a customer has prepared on this device. */
export const getPreparedReturns = allPrepared.get;

/**
 * Changes a customer's packages and returns the result. Packages without items are removed. `change` must
 * start from its argument, not from the packages that a screen shows: those may be stale, and would undo
 * other changes.
 */
export function changePreparedReturns(
  customerId: number,
  change: (packages: ReturnsPackage[]) => ReturnsPackage[],
): ReturnsPackage[] {
  const changed = change(getPreparedReturns(customerId)).filter(({ items }) => items.length > 0);
  allPrepared.save(customerId, changed);
  return changed;
}

/** Changes one package, like `changePreparedReturns`. Does nothing if the package was removed meanwhile. */
export const changePreparedReturn = (
  { id, customerId }: ReturnsPackage,
  change: (prepared: ReturnsPackage) => ReturnsPackage,
): ReturnsPackage[] =>
  changePreparedReturns(customerId, (packages) =>
    packages.map((prepared) => (prepared.id === id ? change(prepared) : prepared)),
  );

/** Call this when the customer deletes the account. */
export function forgetPreparedReturns(customerId: number): void {
  allPrepared.save(customerId, []);
  clearUnconfirmedReturns(customerId);
}

/** How many units of a delivery are prepared, and in how many items. */
export function getResumeSalesItem(packages: ReturnsPackage[], salesItemId: number) {
  const items = packages
    .flatMap((prepared) => prepared.items)
    .filter((item) => isSameId(item.salesItemId, salesItemId));
  return { sumQty: items.reduce((sum, { qty }) => sum + qty, 0), countItems: items.length };
}

/** The items that can be returned, without the units that are prepared already. */
export const excludePrepared = <Item extends Pick<ReturnCandidate, 'salesItemId' | 'canReturnQty'>>(
  items: Item[],
  packages: ReturnsPackage[],
): Item[] =>
  items
    .map((item) => ({
      ...item,
      canReturnQty: item.canReturnQty - getResumeSalesItem(packages, item.salesItemId).sumQty,
    }))
    .filter(({ canReturnQty }) => canReturnQty > 0);
