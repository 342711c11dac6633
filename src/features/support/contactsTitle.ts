import type { PopupTitle } from '@/navigation/routes';

/** With what the contacts page is opened. */
export const CONTACTS_TITLE = { startText: 'Help &', endText: 'Support' } satisfies PopupTitle;
