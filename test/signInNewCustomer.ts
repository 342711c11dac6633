import type { AppStore } from '@/store/store';
import { requestAsNewCustomer } from './requestAsCustomer';
import { signIn } from './signIn';

let customers = 0;

/** Creates an account and signs in with it. Returns a function that sends requests with its token. */
export async function signInNewCustomer(store: Pick<AppStore, 'dispatch'>) {
  const email = `customer-${++customers}@tarvel.example`;
  const sendRequest = await requestAsNewCustomer(email);
  await signIn(store, email);
  return sendRequest;
}
