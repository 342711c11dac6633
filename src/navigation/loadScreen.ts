import type { ReactNode } from 'react';
import { screens, type ScreenProps } from './routes';

type LoadedRoute = keyof typeof screens;

type PropOfAnyScreen<Prop extends keyof ScreenProps<LoadedRoute>> = {
  [Name in LoadedRoute]: ScreenProps<Name>[Prop];
}[LoadedRoute];

export type AnyRoute = PropOfAnyScreen<'route'>;
export type AnyNavigation = PropOfAnyScreen<'navigation'>;

/**
 * The component of any screen. TypeScript checks the parameters of methods less strictly, so every
 * screen fits this type: the caller has to render each one with its own route.
 */
type AnyScreen = { draw(props: { route: AnyRoute; navigation: AnyNavigation }): ReactNode }['draw'];

const loaded = new Map<LoadedRoute, AnyScreen>();

/** A screen's component, once its code is there. */
export const getLoadedScreen = (name: LoadedRoute) => loaded.get(name);

/** Loads a screen's code. Called early, it saves the customer the wait when the screen opens. */
export async function loadScreen(name: LoadedRoute): Promise<AnyScreen> {
  const screen: AnyScreen = await screens[name]();
  loaded.set(name, screen);
  return screen;
}
