import {
  CommonActions,
  StackActions,
  type NavigationAction,
  type ParamListBase,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

type Navigation = NativeStackNavigationProp<ParamListBase>;

/**
 * A screen's `navigation` whose `goBack`, `replace` and `popTo` mean that screen. The framework's own mean
 * whatever is in front, so that after a wait they close a screen that has nothing to do with it.
 */
export function scopeNavigation(navigation: Navigation, routeKey: string): Navigation {
  const { dispatch, getState } = navigation;
  const act = (action: NavigationAction) => {
    const stack = getState();
    // She may have left the screen long ago.
    const isOpen = stack.routes.some(({ key }) => key === routeKey);
    if (isOpen) dispatch({ ...action, source: routeKey, target: stack.key });
  };
  return {
    ...navigation,
    goBack: () => act(CommonActions.goBack()),
    replace: (...[name, params]) => act(StackActions.replace(name, params)),
    popTo(...[name, params, options]) {
      const { routes, index } = getState();
      // The framework closes all that stands above the other screen, also what she has opened since.
      const isShown = routes[index]?.key === routeKey;
      act(isShown ? StackActions.popTo(name, params, options) : CommonActions.goBack());
    },
  };
}
