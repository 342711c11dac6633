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

const inDoubt = createCustomerList<SentPackage>('returns-in-doubt');

/** Returns that were made of packages that are known, while the app runs: of no other ones, then. */
const settledReturns = new Set<string>();

export const isSettled = (returnId: number): boolean => settledReturns.has(String(returnId));

export const getReturnsInDoubt = inDoubt.get;
export const forgetReturnsInDoubt = (customerId: number): void => inDoubt.save(customerId, []);

type Named = Pick<ReturnsPackage, 'id' | 'customerId'>;

export const findInDoubt = ({ id, customerId }: Named): SentPackage | undefined =>
  getReturnsInDoubt(customerId).find((sent) => sent.id === id);

export const isInDoubt = (prepared: Named): boolean => findInDoubt(prepared) !== undefined;

/** Leaves out photos that a return may name. */
export function leaveOutSent(customerId: number, photos: ReturnMediaFile[]): ReturnMediaFile[] {
  const sent = getReturnsInDoubt(customerId)
    .flatMap(({ items }) => items)
    .flatMap((item) => item.photos);
  return photos.filter(({ path }) => !sent.some((photo) => photo.path === path));
}

const getOthers = ({ id, customerId }: Named) =>
  getReturnsInDoubt(customerId).filter((sent) => sent.id !== id);

/** The package is being sent: nobody knows from now on whether it is a return. */
export function beginDoubt(prepared: ReturnsPackage): void {
  const first = findInDoubt(prepared) ?? { ...prepared, firstSentAt: Date.now() };
  inDoubt.save(prepared.customerId, [...getOthers(prepared), { ...first, hasLooked: false }]);
}

/** It is known now, and so is the return that was made of it, if there is one. */
export function endDoubt(sent: Named, returnId?: number): void {
  if (returnId !== undefined) settledReturns.add(String(returnId));
  inDoubt.save(sent.customerId, getOthers(sent));
}

/** She has looked at her returns: she needn't be told to. */
export const endNotices = (customerId: number): void =>
  inDoubt.save(
    customerId,
    getReturnsInDoubt(customerId).map((sent) => ({ ...sent, hasLooked: true })),
  );
