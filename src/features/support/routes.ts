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

export const supportScreens = {} satisfies Partial<Screens<keyof SupportRoutes>>;
