import { toExpiryText } from '@/api/toExpiryText';
import { auth } from '@/platform/auth';
import { setUserInfo } from '@/store/accountActions';
import type { AppStore } from '@/store/store';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';

/** Signs one of the backend's customers in, without the screens that do it for real. */
export async function signIn(store: Pick<AppStore, 'dispatch'>, email = EMAILS.plain) {
  const { user } = await auth.signInWithEmailAndPassword(email, PASSWORD);
  const { token, expirationTime } = await user.getIdTokenResult();
  store.dispatch(setUserInfo(email, token, '', 'Bearer', toExpiryText(expirationTime)));
}
