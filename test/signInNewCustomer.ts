import type { AppStore } from '@/store/store';
import { asNewCustomer } from './asCustomer';
import { signIn } from './signIn';

let customers = 0;

/** Signs somebody in who has nothing yet. The function it gives asks the customer API as her. */
export async function signInNewCustomer(store: Pick<AppStore, 'dispatch'>) {
  const email = `customer-${++customers}@tarvel.example`;
  const ask = await asNewCustomer(email);
  await signIn(store, email);
  return ask;
}
