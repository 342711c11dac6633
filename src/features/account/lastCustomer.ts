import { deviceStorage } from '@/platform/deviceStorage';

const KEY = 'last_customer';

/** Serves while the phone is too full to keep it. */
let known: string | undefined;

/** Who signed in last on this phone, by her id at Firebase. She may have signed out since. */
export const getLastCustomer = (): string | undefined => known ?? deviceStorage.getString(KEY);

export function setLastCustomer(uid: string): void {
  if (getLastCustomer() === uid) return;
  known = uid;
  deviceStorage.set(KEY, uid);
}

/** The result tells whether nobody else has signed in since. What a guest does is also hers. */
export function markCustomer(): () => boolean {
  const before = getLastCustomer();
  return () => before === undefined || getLastCustomer() === before;
}
