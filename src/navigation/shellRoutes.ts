import type { PopupTitle, Screens } from './routes';

export type ShellRoutes = {
  Splash: undefined;
  Onboarding: undefined;
  Debug: PopupTitle | undefined;
};

export const shellScreens = {
  Onboarding: async () => (await import('./onboarding/OnboardingStack')).OnboardingStack,
  Debug: async () => (await import('./debug/DebugPageView')).DebugPageView,
} satisfies Partial<Screens<keyof ShellRoutes>>;
