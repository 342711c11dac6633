import type { PopupTitle, RouteName, Screens } from '@/navigation/routes';

type Page = {
  url: string;
  /** Called when the page is closed. */
  onClose?: () => void;
};

export type SupportRoutes = {
  Browser: Page;
  SupportBrowser: Page & { backRouteName?: RouteName; backRouteParams?: object };
  InAppBrowser: PopupTitle & Page;
  Contacts: PopupTitle | undefined;
  Static: PopupTitle & { pageSlug: string };
  Notifications: undefined;
};

export const supportScreens = {
  Browser: async () => (await import('./Browser')).Browser,
  Contacts: async () => (await import('./ContactsPage')).ContactsPage,
  InAppBrowser: async () => (await import('./InAppBrowser')).InAppBrowser,
  Notifications: async () => (await import('./NotificationsPage')).NotificationsPage,
  Static: async () => (await import('./StaticPage')).StaticPage,
  SupportBrowser: async () => (await import('./SupportBrowser')).SupportBrowser,
} satisfies Partial<Screens<keyof SupportRoutes>>;
