/*
 * Builds the stored form of a returns package from sales items, so that tests can start from a
 * filled package. Each item is mapped on its own, while the package's own fields come from the
 * first one.
 */
import type { ReturnableSalesItem } from '@/api/records/returns';
import type { ReturnsPackage, ReturnsPackageItem } from '@/features/returns/ReturnsPackage';

const reason = { reasonCode: 'no_longer_needed', reasonName: 'I no longer need the part' };

const toPackageItem = (item: ReturnableSalesItem): ReturnsPackageItem => {
  const { forwardShipmentVideo: _video, shippingAddress, ...facts } = item;
  // A `packQty` of 0 or none counts as 1, so `qty` is one full pack: 4 for a pack of 4.
  const packQty = item.packQty || 1;
  return {
    ...facts,
    ...reason,
    id: `item-${item.salesItemId}`,
    qty: packQty,
    packQty,
    photos: [],
    address: shippingAddress,
  };
};

/** A package of returns as the app stores it, with one pack of each of the given items of a seller. */
export function samplePackage(
  customerId: number,
  ...items: [ReturnableSalesItem, ...ReturnableSalesItem[]]
): ReturnsPackage {
  // Warehouse and address are read from the first item alone, so pass items that share them.
  const [{ salesItemId, warehouseId, warehouseName, shippingAddress }] = items;
  return {
    ...reason,
    id: `package-${salesItemId}`,
    packageCode: `${customerId}__${warehouseId}__${reason.reasonCode}`,
    customerId,
    warehouseId,
    warehouseName,
    note: '',
    address: shippingAddress,
    items: items.map(toPackageItem),
  };
}
