import { isSameId } from '@/api/isSameId';
import type { ReturnableSalesItem } from '@/api/records/returns';
import { getResumeSalesItem } from '../preparedReturns';
import type { ReturnsPackage } from '../ReturnsPackage';
import { isUnconfirmed } from '../unconfirmedReturns';

/**
 * Removes the items that can't be returned any more from a customer's packages, and reduces quantities that
 * are too high. If several items of one delivery are too many together, removes them, package by package,
 * until the others can be returned. Packages that may already be returns stay as they are.
 */
export function revalidate(packages: ReturnsPackage[], returnable: ReturnableSalesItem[]) {
  let hasRemoved = false;
  const checked = packages.map((prepared) => ({ ...prepared }));
  const open = checked.filter((prepared) => !isUnconfirmed(prepared));
  for (const prepared of open) {
    for (const item of prepared.items) {
      // Removed already, together with an earlier item of the same delivery.
      if (!prepared.items.includes(item)) continue;
      const { salesItemId } = item;
      const delivered = returnable.find((candidate) =>
        isSameId(candidate.salesItemId, salesItemId),
      );
      const { sumQty, countItems } = getResumeSalesItem(open, salesItemId);
      const mostQty = delivered?.canReturnQty ?? 0;
      if (!delivered || (sumQty > mostQty && countItems > 1)) {
        prepared.items = prepared.items.filter(
          (other) => !isSameId(other.salesItemId, salesItemId),
        );
        hasRemoved = true;
        continue;
      }
      const isQuantityReduced = sumQty > mostQty;
      const current = {
        ...item,
        deliveryPrice: delivered.deliveryPrice,
        qty: isQuantityReduced ? mostQty : item.qty,
        canReturnQty: isQuantityReduced ? mostQty : mostQty - sumQty + item.qty,
        isQuantityReduced,
      };
      prepared.items = prepared.items.map((other) => (other === item ? current : other));
    }
  }
  const kept = checked.filter(({ items, packageCode }) => items.length > 0 && packageCode);
  return { kept, hasRemoved: hasRemoved || kept.length === 0 };
}
