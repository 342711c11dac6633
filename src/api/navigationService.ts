import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import type { RouteName, RouteParams } from '@/navigation/routes';

/** The navigation container, for code outside the screens. Not ready until the navigator is mounted. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

/** Set by the navigator: true while it is mounted and ready. */
export const isReadyRef = { current: false };

/**
 * Finds the stack that has a route, to name it as an action's `target`. Without a target, an action is
 * offered to the focused stack and those around it, so that from a pop-up screen it never reaches the main
 * stack.
 */
function findStack(
  state: NavigationState | PartialState<NavigationState> | undefined,
  routeName: string,
): NavigationState | undefined {
  // A navigator that isn't mounted yet can't handle actions.
  if (state?.stale !== false) return undefined;
  const shownFirst = [state.routes[state.index], ...state.routes];
  for (const route of shownFirst) {
    const stack = findStack(route?.state, routeName);
    if (stack) return stack;
  }
  return state.routeNames.includes(routeName) ? state : undefined;
}

/** The state of all navigators; undefined until they are mounted. */
export function getNavigationState(): NavigationState | undefined {
  return isReadyRef.current && navigationRef.isReady() ? navigationRef.getRootState() : undefined;
}

/** The `params` argument of a route, which may be left out if the route requires none. */
type Params<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** The route that the main stack shows, which a pop-up screen may cover. */
export function getMainRoute() {
  const stack = findStack(getNavigationState(), 'Home');
  return stack?.routes[stack.index];
}

/**
 * Captures the current route. After an `await`, the returned function tells whether it is still in
 * front: if not, don't navigate. Always true if captured on the splash screen or before.
 */
export function createSameScreenCheck(): () => boolean {
  const getRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);
  const place = getRoute();
  return () => !place || place.name === 'Splash' || getRoute()?.key === place.key;
}

/** Closes the pop-up screens, so that the main stack is in front. */
export function closePopups(): void {
  const root = getNavigationState();
  if (root?.index) navigationRef.dispatch({ ...StackActions.popToTop(), target: root.key });
}

/** Dispatches an action to the stack that has the route, and closes pop-up screens that cover it. */
function dispatchTo(name: RouteName, action: NavigationAction): void {
  const root = getNavigationState();
  const stack = findStack(root, name);
  // Some routes exist only for a signed-in customer.
  if (!stack) return;
  if (stack !== root) closePopups();
  navigationRef.dispatch({ ...action, target: stack.key });
}

/** Shows a route, going back to it when it is in the history already. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  dispatchTo(name, CommonActions.navigate(name, params, { pop: true }));
}

/** Adds a route to its stack, above one of the same name too. */
export function push<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  dispatchTo(name, StackActions.push(name, params));
}

/** Resets the stack to this route alone. */
export function resetTo(name: RouteName): void {
  dispatchTo(name, CommonActions.reset({ index: 0, routes: [{ name }] }));
}

/** Leaves only the home page in the main stack's history, with another route above it. */
export function resetAboveHome<Name extends RouteName>(
  name: Name,
  ...[params]: Params<Name>
): void {
  dispatchTo(name, CommonActions.reset({ index: 1, routes: [{ name: 'Home' }, { name, params }] }));
}

/** Takes routes of one stack out of its history, unless nothing would be left. */
export function clearRoutesFromHistory(names: readonly [RouteName, ...RouteName[]]): void {
  const stack = findStack(getNavigationState(), names[0]);
  const unwanted: readonly string[] = names;
  const routes = stack?.routes.filter((route) => !unwanted.includes(route.name)) ?? [];
  if (!stack || routes.length === 0 || routes.length === stack.routes.length) return;
  const action = CommonActions.reset({ ...stack, routes, index: routes.length - 1 });
  navigationRef.dispatch({ ...action, target: stack.key });
}
