import { createUuid } from '@/platform/createUuid';
import { changePreparedReturns, getPreparedReturns } from '../preparedReturns';
import type { ReturnsPackage, ReturnsPackageItem } from '../ReturnsPackage';
import { isUnconfirmed } from '../unconfirmedReturns';

type Destination = Pick<ReturnsPackageItem, 'warehouseId' | 'reasonCode'>;

const getPackageCode = (customerId: number, { warehouseId, reasonCode }: Destination) =>
  [customerId, warehouseId, reasonCode].join('__');

/** Skips packages that may already be returns: nothing can be added to them. */
const findOpen = (packages: ReturnsPackage[], code: string) =>
  packages.find((prepared) => prepared.packageCode === code && !isUnconfirmed(prepared));

/** The package for the given seller and reason, if there is one. */
export const getCurrenPackage = (
  customerId: number,
  destination: Destination,
): ReturnsPackage | undefined =>
  findOpen(getPreparedReturns(customerId), getPackageCode(customerId, destination));

interface Addition {
  customerId: number;
  item: Omit<ReturnsPackageItem, 'id'>;
  /** The id of the stored item that `item` replaces. */
  editedId?: string;
  /** The id for a new package, in case there is none for the item. */
  packageId: string;
}

/** Stores an item in the package for its seller and reason. An edited item may move to another package. */
export function addToPreparedReturns({ customerId, item, editedId, packageId }: Addition): void {
  const packageCode = getPackageCode(customerId, item);
  const added = { ...item, id: createUuid() };
  changePreparedReturns(customerId, (packages) => {
    const former = packages.find(({ items }) => items.some(({ id }) => id === editedId));
    const target = former?.packageCode === packageCode ? former : findOpen(packages, packageCode);
    const changed = packages.map((prepared) => {
      const { items } = prepared;
      const isTarget = prepared === target;
      if (prepared !== former)
        return isTarget ? { ...prepared, items: [...items, added] } : prepared;
      return {
        ...prepared,
        items: isTarget
          ? items.map((stored) => (stored.id === editedId ? { ...stored, ...item } : stored))
          : items.filter(({ id }) => id !== editedId),
      };
    });
    if (target) return changed;

    const { reasonCode, reasonName, warehouseId, warehouseName } = item;
    const note = former?.items.length === 1 ? former.note : '';
    const address = former?.address ?? item.address;
    const deliveryMode = former?.deliveryMode;
    return [
      ...changed,
      {
        id: packageId,
        packageCode,
        customerId,
        reasonCode,
        reasonName,
        warehouseName,
        warehouseId,
        note,
        address,
        deliveryMode,
        items: [added],
      },
    ];
  });
}
