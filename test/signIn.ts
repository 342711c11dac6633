import { completeSignIn } from '@/features/account/signIn/customerToken';
import { auth } from '@/platform/auth';
import type { AppStore } from '@/store/store';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';

/** Signs one of the backend's customers in, without the screens that do it for real. */
export async function signIn(store: Pick<AppStore, 'dispatch'>, email = EMAILS.plain) {
  const { user } = await auth.signInWithEmailAndPassword(email, PASSWORD);
  store.dispatch(completeSignIn(email, await user.getIdTokenResult()));
}
