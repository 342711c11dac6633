import { clearRoutesFromHistory, createSameScreenCheck, push } from '@/api/navigationService';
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
    if (token === undefined || !isStillHere()) return;
    const address = token ? toHelpDeskAddress(url, token, links) : url;
    if (!address) return;
    clearRoutesFromHistory(['SupportBrowser']);
    push('SupportBrowser', {
      url: address,
      backRouteName: isOnContacts ? 'Contacts' : undefined,
      backRouteParams: CONTACTS_TITLE,
    });
  };
