import type { ReturnMediaFile } from '@/api/records/returns';
import { createCustomerList } from './createCustomerList';
import type { ReturnsPackage } from './ReturnsPackage';

/**
 * A package as it was when it was first sent. No answer has come since, so the marketplace may have made
 * a return of it, whatever has become of the package on this device.
 */
export interface SentPackage extends ReturnsPackage {
  /** In milliseconds. */
  sentAt: number;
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

/** Nobody knows from now on whether the package is a return. */
export const beginDoubt = (prepared: ReturnsPackage): void =>
  inDoubt.save(prepared.customerId, [
    ...getReturnsInDoubt(prepared.customerId),
    { ...prepared, sentAt: Date.now() },
  ]);

/** It is known now, or she has been told. */
export const endDoubt = ({ id, customerId }: Named): void =>
  inDoubt.save(
    customerId,
    getReturnsInDoubt(customerId).filter((sent) => sent.id !== id),
  );
