/*
 * Maps the third path segment to a static page; `contacts` has its own screen, and without a slug
 * nothing opens.
 */
import { CONTACTS_TITLE } from '@/features/support/contactsTitle';
import type { FollowLink } from './LinkRow';

export const openStaticPage: FollowLink = ({ segments: [, , pageSlug] }) => {
  if (!pageSlug) return undefined;
  if (pageSlug !== 'contacts') return { route: 'Static', params: { pageSlug } };
  return { route: 'Contacts', params: CONTACTS_TITLE };
};
