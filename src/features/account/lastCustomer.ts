import { deviceStorage } from '@/platform/deviceStorage';

const KEY = 'last_customer';

/** A copy in memory, as the id can't be saved on a full phone. */
let known: string | undefined;

/** The Firebase id of the customer who signed in last on this phone. They may have signed out since. */
export const getLastCustomer = (): string | undefined => known ?? deviceStorage.getString(KEY);

export function setLastCustomer(uid: string): void {
  if (getLastCustomer() === uid) return;
  known = uid;
  deviceStorage.set(KEY, uid);
}

/**
 * Captures who signed in last. The returned function is false once another customer has signed in. The first
 * sign-in on this phone doesn't count: what the guest did before belongs to that customer.
 */
export function createSameCustomerCheck(): () => boolean {
  const before = getLastCustomer();
  return () => before === undefined || getLastCustomer() === before;
}
