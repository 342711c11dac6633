import type { FollowLink } from './LinkRow';

export const openStaticPage: FollowLink = ({ segments: [, , pageSlug] }) => {
  if (!pageSlug) return undefined;
  if (pageSlug !== 'contacts') return { route: 'Static', params: { pageSlug } };
  return { route: 'Contacts', params: { startText: 'Help &', endText: 'Support' } };
};
