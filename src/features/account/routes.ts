import type { PopupTitle, Screens } from '@/navigation/routes';
import type { AuthorizationForm } from './accountConstants';

export type AccountRoutes = {
  Authorization:
    | {
        /** The form shown first. */
        form?: AuthorizationForm;
        email?: string;
        /** A link that is followed after the sign-in. */
        redirectUrl?: string;
        /** Set if the customer has to switch accounts to see an order: the sign-in then opens the orders. */
        orderNotExist?: boolean;
      }
    | undefined;
  Profile: undefined;
  EditProfile: undefined;
  RemoveAccount: undefined;
  ChangePassword:
    | (PopupTitle & {
        /** Firebase's one-time code, from the e-mailed link that opened this screen. */
        oobCode?: string;
        errorMessage?: string;
        email?: string;
      })
    | undefined;
  BalanceHistoryPage: PopupTitle | undefined;
};

export const accountScreens = {
  Authorization: async () => (await import('./AuthorizationPage')).AuthorizationPage,
  Profile: async () => (await import('./Profile')).Profile,
  EditProfile: async () => (await import('./EditProfile')).EditProfile,
  RemoveAccount: async () => (await import('./RemoveAccountPage')).RemoveAccountPage,
  ChangePassword: async () => (await import('./ChangePasswordPage')).ChangePasswordPage,
  BalanceHistoryPage: async () => (await import('./BalanceHistoryPage')).BalanceHistoryPage,
} satisfies Partial<Screens<keyof AccountRoutes>>;
