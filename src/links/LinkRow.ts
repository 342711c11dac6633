import type { RouteName, RouteParams } from '@/navigation/routes';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import type { Link } from './parseLink';

/** The route that a link opens, with its params. */
export type Target = {
  [Name in RouteName]: { route: Name } & (undefined extends RouteParams[Name]
    ? { params?: RouteParams[Name] }
    : { params: RouteParams[Name] });
}[RouteName];

export interface Store {
  dispatch: AppDispatch;
  getState: () => RootState;
}

/** Carries out a link's action. Returns the screen to open after that, if there is one. */
export type LinkHandler = (
  link: Link,
  store: Store,
) => Target | undefined | Promise<Target | undefined>;

export interface LinkRow {
  matches: (link: Link) => boolean;
  follow: LinkHandler;
  /** Opens no screen of the app: a link that started the app needn't wait for the home page. */
  isImmediate?: true;
}
