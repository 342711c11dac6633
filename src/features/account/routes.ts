import type { PopupTitle, Screens } from '@/navigation/routes';

export type AccountRoutes = {
  Authorization:
    | {
        /** The form shown first. */
        form?: 'SIGN IN' | 'REGISTRATION' | 'PASSWORD RECOVERY';
        email?: string;
        /** A link that is followed after the sign-in. */
        redirectUrl?: string;
        orderNotExist?: boolean;
      }
    | undefined;
  Profile: undefined;
  EditProfile: undefined;
  RemoveAccount: undefined;
  ChangePassword:
    | (PopupTitle & {
        /** The code of the e-mail that led here. */
        oobCode?: string;
        errorMessage?: string;
        email?: string;
      })
    | undefined;
  BalanceHistoryPage: PopupTitle | undefined;
};

export const accountScreens = {} satisfies Partial<Screens<keyof AccountRoutes>>;
