import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type ParamListBase,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

type Navigation = NativeStackNavigationProp<ParamListBase>;

/**
 * Returns a screen's `navigation` whose `goBack`, `replace` and `popTo` act on that screen. Those of
 * React Navigation act on the screen in front, which may be another one after an `await`.
 */
export function scopeNavigation(navigation: Navigation, routeKey: string): Navigation {
  const { dispatch, getState } = navigation;
  const act = (action: NavigationAction) => {
    const stack = getState();
    // The screen may have been closed meanwhile.
    const isOpen = stack.routes.some(({ key }) => key === routeKey);
    if (isOpen) dispatch({ ...action, source: routeKey, target: stack.key });
  };
  return {
    ...navigation,
    goBack: () => act(CommonActions.goBack()),
    replace: (...[name, params]) => act(StackActions.replace(name, params)),
    popTo(...[name, params, options]) {
      const { routes, index } = getState();
      // `popTo` would also close screens that were opened above this one: then close only this one.
      const isShown = routes[index]?.key === routeKey;
      act(isShown ? StackActions.popTo(name, params, options) : CommonActions.goBack());
    },
  };
}
