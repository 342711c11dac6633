import type { ReturnMediaFile } from '@/api/records/returns';
import { createCustomerList } from './createCustomerList';
import type { ReturnsPackage } from './ReturnsPackage';

/**
 * A package as it was when it was first sent. No answer has come since, so the marketplace may have made
 * a return of it, whatever has become of the package on this device. That ends with an answer to the same
 * package, or when her returns show what has become of it.
 */
export interface SentPackage extends ReturnsPackage {
  /** In milliseconds. */
  firstSentAt: number;
  lastSentAt: number;
}

const inDoubt = createCustomerList<SentPackage>('returns-in-doubt');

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
  const now = Date.now();
  const first = findInDoubt(prepared) ?? { ...prepared, firstSentAt: now };
  inDoubt.save(prepared.customerId, [...getOthers(prepared), { ...first, lastSentAt: now }]);
}

/** It is known now. */
export const endDoubt = (sent: Named): void => inDoubt.save(sent.customerId, getOthers(sent));
