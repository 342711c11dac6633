import { isSameId } from '@/api/isSameId';
import type { ReturnMediaFile } from '@/api/records/returns';
import { createCustomerList } from './createCustomerList';
import type { ReturnsPackage } from './ReturnsPackage';

/**
 * A package as it was first sent, without a response so far. The shop may have created a return from it, even
 * if the package was changed or removed on this device since. It is resolved by a later response, or once it
 * is found among the customer's returns.
 */
export interface SentPackage extends ReturnsPackage {
  /** In milliseconds. */
  firstSentAt: number;
  /** The customer has opened the list of returns since the package was last sent. */
  hasLooked: boolean;
}

const unconfirmed = createCustomerList<SentPackage>('returns-in-doubt');

/** The returns whose package is known: don't match them with another package. */
const resolved = createCustomerList<{ customerId: number; returnId: number }>('settled-returns');

export const isResolved = (customerId: number, id: number): boolean =>
  resolved.get(customerId).some(({ returnId }) => isSameId(returnId, id));

export const getUnconfirmedReturns = unconfirmed.get;
export function clearUnconfirmedReturns(customerId: number): void {
  unconfirmed.save(customerId, []);
  resolved.save(customerId, []);
}

type PackageKey = Pick<ReturnsPackage, 'id' | 'customerId'>;

export const findUnconfirmed = ({ id, customerId }: PackageKey): SentPackage | undefined =>
  getUnconfirmedReturns(customerId).find((sent) => sent.id === id);

export const isUnconfirmed = (prepared: PackageKey): boolean =>
  findUnconfirmed(prepared) !== undefined;

/** Leaves out the photos of unconfirmed packages: a return may use them, so don't delete them. */
export function excludeSent(customerId: number, photos: ReturnMediaFile[]): ReturnMediaFile[] {
  const sent = getUnconfirmedReturns(customerId)
    .flatMap(({ items }) => items)
    .flatMap((item) => item.photos);
  return photos.filter(({ path }) => !sent.some((photo) => photo.path === path));
}

const getOthers = ({ id, customerId }: PackageKey) =>
  getUnconfirmedReturns(customerId).filter((sent) => sent.id !== id);

/** Call this before a package is sent: until the response, nobody knows whether it is a return. */
export function markUnconfirmed(prepared: ReturnsPackage): void {
  const first = findUnconfirmed(prepared) ?? { ...prepared, firstSentAt: Date.now() };
  unconfirmed.save(prepared.customerId, [...getOthers(prepared), { ...first, hasLooked: false }]);
}

/** Call this once the result is known. `returnId` is the return created from the package, if there is one. */
export function resolveUnconfirmed(sent: PackageKey, returnId?: number): void {
  const { customerId } = sent;
  if (returnId) resolved.save(customerId, [...resolved.get(customerId), { customerId, returnId }]);
  unconfirmed.save(customerId, getOthers(sent));
}

/**
 * Hides the notices about unconfirmed returns. Call this when the customer has opened the list of returns.
 */
export const hideUnconfirmedNotices = (customerId: number): void =>
  unconfirmed.save(
    customerId,
    getUnconfirmedReturns(customerId).map((sent) => ({ ...sent, hasLooked: true })),
  );
