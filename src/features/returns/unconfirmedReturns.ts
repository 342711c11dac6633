import { isSameId } from '@/api/isSameId';
import type { ReturnMediaFile } from '@/api/records/returns';
import { createCustomerList } from './createCustomerList';
import type { ReturnsPackage } from './ReturnsPackage';

/**
 * A package as it was when it was first sent. No answer has come since, so the marketplace may have made
 * a return of it, whatever has become of the package on this device. That ends with an answer to the same
 * package, or when it is found among her returns.
 */
export interface SentPackage extends ReturnsPackage {
  /** In milliseconds. */
  firstSentAt: number;
  /** She has looked at her returns since it was last sent. */
  hasLooked: boolean;
}

const unconfirmed = createCustomerList<SentPackage>('returns-in-doubt');

/** Returns of which it is known what package they were made of: of no other one, then. */
const resolved = createCustomerList<{ customerId: number; returnId: number }>('settled-returns');

export const isResolved = (customerId: number, id: number): boolean =>
  resolved.get(customerId).some(({ returnId }) => isSameId(returnId, id));

export const getUnconfirmedReturns = unconfirmed.get;
export function clearUnconfirmedReturns(customerId: number): void {
  unconfirmed.save(customerId, []);
  resolved.save(customerId, []);
}

type Named = Pick<ReturnsPackage, 'id' | 'customerId'>;

export const findUnconfirmed = ({ id, customerId }: Named): SentPackage | undefined =>
  getUnconfirmedReturns(customerId).find((sent) => sent.id === id);

export const isUnconfirmed = (prepared: Named): boolean => findUnconfirmed(prepared) !== undefined;

/** Leaves out photos that a return may name. */
export function excludeSent(customerId: number, photos: ReturnMediaFile[]): ReturnMediaFile[] {
  const sent = getUnconfirmedReturns(customerId)
    .flatMap(({ items }) => items)
    .flatMap((item) => item.photos);
  return photos.filter(({ path }) => !sent.some((photo) => photo.path === path));
}

const getOthers = ({ id, customerId }: Named) =>
  getUnconfirmedReturns(customerId).filter((sent) => sent.id !== id);

/** The package is being sent: nobody knows from now on whether it is a return. */
export function markUnconfirmed(prepared: ReturnsPackage): void {
  const first = findUnconfirmed(prepared) ?? { ...prepared, firstSentAt: Date.now() };
  unconfirmed.save(prepared.customerId, [...getOthers(prepared), { ...first, hasLooked: false }]);
}

/** It is known now, and so is the return that was made of it, if there is one. */
export function resolveUnconfirmed(sent: Named, returnId?: number): void {
  const { customerId } = sent;
  if (returnId) resolved.save(customerId, [...resolved.get(customerId), { customerId, returnId }]);
  unconfirmed.save(customerId, getOthers(sent));
}

/** She has looked at her returns: she needn't be told to. */
export const hideUnconfirmedNotices = (customerId: number): void =>
  unconfirmed.save(
    customerId,
    getUnconfirmedReturns(customerId).map((sent) => ({ ...sent, hasLooked: true })),
  );
