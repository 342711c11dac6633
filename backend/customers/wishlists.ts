/*
 * Keeps wishlists inside the customer's record and changes them in place. Edits, deletions and
 * changes of parts look the list up first, so an unknown id ends in a 404 before anything has
 * changed. Code that makes a list the default first clears the flag on the customer's other lists,
 * which leaves one default at most. A system list takes parts like the rest, but can be neither
 * edited nor deleted.
 */
import type { Wishlist } from '../../src/api/records/cart';
import { HttpError } from '../HttpError';
import type { Customer, SavedWishlist } from './Customer';
import type { Customers } from './Customers';

export interface WishlistInput {
  name: string;
  isDefault?: boolean;
}

export interface WishlistPartsArgs {
  /** A list's id, "default" or "fromCart". */
  identifier: number | string;
  partIds: number[];
}

/** `partsLimit` shortens `partIds`, but not `count`. */
export const toWishlist = (list: SavedWishlist, partsLimit = Infinity): Wishlist => ({
  ...list,
  partIds: list.partIds.slice(0, partsLimit),
  count: list.partIds.length,
});

export function addWishlist(
  customers: Customers,
  customer: Customer,
  { name, isDefault = false }: WishlistInput,
): SavedWishlist {
  // Has to run before the push: afterwards it would clear the new list's own flag too.
  if (isDefault) clearDefault(customer);
  const list = { id: customers.newId(), name, partIds: [], isDefault, isSystem: false };
  customer.wishlists.push(list);
  return list;
}

export function editWishlist(customer: Customer, id: string, { name, isDefault }: WishlistInput) {
  const list = findOwn(customer, id);
  if (list.isSystem) throw new HttpError(409, 'SystemList', 'This wishlist cannot be changed');
  // Comes after both checks, so a refused edit leaves the old default in place.
  if (isDefault) clearDefault(customer);
  list.name = name;
  // Can switch the flag on but not off: a default list edited with false, or without the flag,
  // stays the default until another list takes over.
  list.isDefault ||= isDefault ?? false;
}

export function deleteWishlist(customer: Customer, id: string) {
  const list = findOwn(customer, id);
  if (list.isSystem || list.isDefault) {
    throw new HttpError(409, 'ProtectedList', 'This wishlist cannot be deleted');
  }
  customer.wishlists = customer.wishlists.filter((other) => other !== list);
}

/** Finds a wishlist of any customer: everybody who has its link may read it. */
export function findWishlist(customers: Customers, id: string): SavedWishlist {
  // Ids are compared as text, so the number 7 matches "7" but not "07".
  const hasId = (list: SavedWishlist) => String(list.id) === id;
  const list = customers.find(({ wishlists }) => wishlists.some(hasId))?.wishlists.find(hasId);
  if (!list) throw new HttpError(404, 'NotFound', 'There is no such wishlist');
  return list;
}

export function addParts(
  customers: Customers,
  customer: Customer,
  { identifier, partIds }: WishlistPartsArgs,
) {
  const list = findByIdentifier(customers, customer, identifier);
  // The set drops duplicates and keeps the first place of each id: [3, 5] with [5, 7] gives [3, 5,
  // 7].
  list.partIds = [...new Set([...list.partIds, ...partIds])];
}

/**
 * Goes by the list's id alone and so never creates a list, unlike `addParts`. Part ids that the
 * list lacks are ignored.
 */
export function removeParts(customer: Customer, { identifier, partIds }: WishlistPartsArgs) {
  const list = findOwn(customer, String(identifier));
  list.partIds = list.partIds.filter((id) => !partIds.includes(id));
}

/** The ids of the lists that hold each part. */
export const listsOfParts = ({ wishlists }: Customer, partIds: number[]) =>
  Object.fromEntries(
    partIds.map((partId) => [
      partId,
      wishlists.filter((list) => list.partIds.includes(partId)).map(({ id }) => id),
    ]),
  );

function findByIdentifier(
  customers: Customers,
  customer: Customer,
  identifier: number | string,
): SavedWishlist {
  const { wishlists } = customer;
  if (identifier === 'default') {
    const name = 'My wishlist';
    // The first use creates the list, so "default" also works for a customer without wishlists.
    return (
      wishlists.find(({ isDefault }) => isDefault) ??
      addWishlist(customers, customer, { name, isDefault: true })
    );
  }
  const systemList = wishlists.find(({ isSystem }) => isSystem);
  // Without a system list, "fromCart" goes on to the lookup by id.
  if (identifier === 'fromCart' && systemList) return systemList;
  return findOwn(customer, String(identifier));
}

function findOwn({ wishlists }: Customer, id: string): SavedWishlist {
  const list = wishlists.find((candidate) => String(candidate.id) === id);
  if (!list) throw new HttpError(404, 'NotFound', 'There is no such wishlist');
  return list;
}

function clearDefault({ wishlists }: Customer) {
  wishlists.forEach((list) => (list.isDefault = false));
}
