import { clearRoutesFromHistory, createSameScreenCheck, push } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { showErrorText } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { CONTACTS_TITLE } from '../contactsTitle';
import { getHelpDeskToken } from '../helpDesk';
import type { SupportFormLink } from './SupportFormConfig';
import { toHelpDeskAddress } from './toHelpDeskAddress';

interface Options {
  url: string;
  links: readonly SupportFormLink[];
  /** The form is on the contacts screen: the way back from the help desk leads there. */
  isOnContacts: boolean;
}

/** Opens a page of the help desk, with a URL that signs the customer in. */
export const openSupportLink =
  ({ url, links, isOnContacts }: Options): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isStillHere = createSameScreenCheck();
    const token = await dispatch(getHelpDeskToken());
    if (!isStillHere()) return;
    // A guest has an empty token.
    const address = token === '' ? url : token && toHelpDeskAddress(url, token, links);
    if (!address) {
      // If the session has ended, the customer is signed out, with a message of its own.
      if (auth.currentUser) dispatch(showErrorText(Messages.requestError));
      return;
    }
    clearRoutesFromHistory(['SupportBrowser']);
    push('SupportBrowser', {
      url: address,
      backRouteName: isOnContacts ? 'Contacts' : undefined,
      backRouteParams: CONTACTS_TITLE,
    });
  };
