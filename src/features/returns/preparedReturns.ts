import { deviceStorage } from '@/platform/deviceStorage';
import { STORE_NAME_PREPARED_RETURNS } from './returnConstants';
import type { ReturnCandidate, ReturnsPackage } from './ReturnsPackage';

// Only this file touches the stored packages. Those of all customers of the device are kept together.

function read(): ReturnsPackage[] {
  const text = deviceStorage.getString(STORE_NAME_PREPARED_RETURNS) ?? '[]';
  try {
    const saved: unknown = JSON.parse(text);
    return Array.isArray(saved) ? saved : [];
  } catch {
    // What nobody can read must not keep her from preparing returns for good.
    return [];
  }
}

/** What a customer has prepared on this device. */
export const getPreparedReturns = (customerId: number): ReturnsPackage[] =>
  read().filter((prepared) => prepared.customerId === customerId);

/**
 * Changes a customer's packages, and gives them as they are then; one without items is gone. `change`
 * is handed what is stored now, so no change undoes another: let it start from that, not from what a
 * screen has shown.
 */
export function changePreparedReturns(
  customerId: number,
  change: (packages: ReturnsPackage[]) => ReturnsPackage[],
): ReturnsPackage[] {
  const others = read().filter((prepared) => prepared.customerId !== customerId);
  const changed = change(getPreparedReturns(customerId)).filter(({ items }) => items.length > 0);
  deviceStorage.set(STORE_NAME_PREPARED_RETURNS, JSON.stringify([...others, ...changed]));
  return changed;
}

/** The same for one package, which may be gone meanwhile. */
export const changePreparedReturn = (
  { id, customerId }: ReturnsPackage,
  change: (prepared: ReturnsPackage) => ReturnsPackage,
): ReturnsPackage[] =>
  changePreparedReturns(customerId, (packages) =>
    packages.map((prepared) => (prepared.id === id ? change(prepared) : prepared)),
  );

/** How many units of a delivery are prepared, and in how many items. */
export function getResumeSalesItem(packages: ReturnsPackage[], salesItemId: number) {
  const items = packages
    .flatMap((prepared) => prepared.items)
    .filter((item) => item.salesItemId === salesItemId);
  return { sumQty: items.reduce((sum, { qty }) => sum + qty, 0), countItems: items.length };
}

/** What is left to be returned of deliveries when the prepared units are taken off. */
export const leaveOutPrepared = <
  Item extends Pick<ReturnCandidate, 'salesItemId' | 'canReturnQty'>,
>(
  items: Item[],
  packages: ReturnsPackage[],
): Item[] =>
  items
    .map((item) => ({
      ...item,
      canReturnQty: item.canReturnQty - getResumeSalesItem(packages, item.salesItemId).sumQty,
    }))
    .filter(({ canReturnQty }) => canReturnQty > 0);
