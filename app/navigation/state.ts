import {
  type CommonParams,
  type ParamsArgument,
  type RouteName,
  type TabName,
  tabRoutes,
} from './routes';

/** A route of a live navigation state, or of one that is built to be reset to. */
export interface RouteRecord {
  key?: string;
  name: string;
  params?: CommonParams;
  /** The address that opened it, where its parameters don't tell. */
  path?: string;
  state?: StateRecord;
}

export interface StateRecord {
  key?: string;
  index?: number;
  routeNames?: string[];
  type?: string;
  routes: RouteRecord[];
}

const MAX_DEPTH = 10;

/** The focused route of each navigator, from the outermost inwards. */
export function getFocusedRoutes(state: StateRecord | undefined) {
  const focused: RouteRecord[] = [];
  let route = state?.routes[state.index ?? 0];
  while (route && focused.length <= MAX_DEPTH) {
    focused.push(route);
    route = route.state?.routes[route.state.index ?? 0];
  }
  return focused;
}

export const getActiveRoute = (state: StateRecord | undefined) => getFocusedRoutes(state).at(-1);

/** The same, but the page beneath where an overlay is in front. */
export const getActivePage = (state: StateRecord | undefined) =>
  getActiveRoute(state && stackOf(...state.routes.filter(({ params }) => !params?.isStatic)));

export const routeTo = <Name extends RouteName>(
  name: Name,
  ...[params]: ParamsArgument<Name>
): RouteRecord => ({ name, params });

/** A stack with its last route in front. */
export const stackOf = (...routes: RouteRecord[]): StateRecord => ({
  index: routes.length - 1,
  routes,
});

/** The whole app's state: one tab in front with `screens` on its root, `above` over the tabs. */
export function tabState(tab: TabName, screens: RouteRecord[] = [], ...above: RouteRecord[]) {
  const stack = stackOf({ name: tabRoutes[tab][0] }, ...screens);
  return stackOf({ name: 'Root', state: stackOf({ name: tab, state: stack }) }, ...above);
}

/** The whole app's state for somebody who is not logged in. */
export const visitorState = (screen: RouteRecord) =>
  stackOf({ name: 'Root', state: stackOf({ name: 'Welcome' }, screen) });

/** An overlay that is fading out, or has been asked to. */
export const isClosing = ({ params }: Pick<RouteRecord, 'params'>) =>
  !!params && 'close' in params && !!params.close;

const openKeys = ({ routes }: StateRecord): (string | undefined)[] =>
  routes
    .filter((route) => !isClosing(route))
    .flatMap(({ key, state }) => [key, ...(state ? openKeys(state) : [])]);

/** Tells `onClosed` when the screen that was in front has gone, whoever closed it. */
export function watchClosings(onClosed: () => void) {
  let front: string | undefined;
  return (state: StateRecord | undefined) => {
    const open = state ? openKeys(state) : [];
    if (front && !open.includes(front)) onClosed();
    front = open.find((key) => key === getActiveRoute(state)?.key);
  };
}
