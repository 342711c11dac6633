import { createUuid } from '@/platform/createUuid';
import { deviceStorage } from '@/platform/deviceStorage';
import { getCreateSalesReturnPayload } from './prepared/returnRequests';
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
 * The marketplace takes a request with a known id for the one that it has had. So a package that is
 * changed after its request has gone unanswered becomes another one.
 */
function renewIfChanged(prepared: ReturnsPackage): ReturnsPackage {
  const { unanswered, ...content } = prepared;
  if (!unanswered) return prepared;
  const request = getCreateSalesReturnPayload(prepared);
  const isAsSent = JSON.stringify(request) === JSON.stringify(unanswered);
  return isAsSent ? prepared : { ...content, id: createUuid() };
}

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
  const changed = change(getPreparedReturns(customerId))
    .filter(({ items }) => items.length > 0)
    .map(renewIfChanged);
  deviceStorage.save(STORE_NAME_PREPARED_RETURNS, JSON.stringify([...others, ...changed]));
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

/** Whether a return that may exist holds the item, and names its photos. */
export const isInDoubt = (customerId: number, itemId: string): boolean =>
  getPreparedReturns(customerId).some(
    ({ unanswered, items }) => unanswered && items.some(({ id }) => id === itemId),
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
