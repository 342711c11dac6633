import type { RouteName, RouteParams } from '@/navigation/routes';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import type { Link } from './parseLink';

/** A screen that a link leads to, with what it is opened with. */
export type Target = {
  [Name in RouteName]: { route: Name } & (undefined extends RouteParams[Name]
    ? { params?: RouteParams[Name] }
    : { params: RouteParams[Name] });
}[RouteName];

export interface Store {
  dispatch: AppDispatch;
  getState: () => RootState;
}

/** Does what a link asks for, and names the screen to show then, if there is one. */
export type LinkHandler = (
  link: Link,
  store: Store,
) => Target | undefined | Promise<Target | undefined>;

export interface LinkRow {
  matches: (link: Link) => boolean;
  follow: LinkHandler;
  /** It needs no screen, so that it doesn't wait for the home page when the app was opened with it. */
  isImmediate?: true;
}
