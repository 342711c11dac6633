import type { PopupTitle } from '@/navigation/routes';

/** The title of the contacts screen. Pass it as the parameters of the route. */
export const CONTACTS_TITLE = { startText: 'Help &', endText: 'Support' } satisfies PopupTitle;
