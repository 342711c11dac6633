import { settings } from '@/config/settings';
import { links } from '@/platform/links';
import type { IconName } from '@/ui/Icons';

export interface SocialLink {
  label: string;
  icon: IconName;
  url: string;
  /** The same page in the network's own app. */
  deepLink?: string;
}

/** The marketplace's pages on the social networks. */
export const SOCIAL_LINKS: SocialLink[] = [
  {
    label: 'Facebook',
    icon: 'facebook-lg',
    url: settings.FACEBOOK_PAGE_URL,
    deepLink: settings.FACEBOOK_PAGE_DEEP_LINK,
  },
  {
    label: 'Instagram',
    icon: 'instagram',
    url: settings.INSTAGRAM_PAGE_URL,
    deepLink: settings.INSTAGRAM_PAGE_DEEP_LINK,
  },
  { label: 'LinkedIn', icon: 'linkedin', url: settings.LINKEDIN_PAGE_URL },
];

/** Shows the page in the network's app, or on its site where the app is missing. */
export function openSocialLink({ url, deepLink }: SocialLink): void {
  const opening = deepLink ? links.open(deepLink).catch(() => links.open(url)) : links.open(url);
  opening.catch(() => undefined);
}
