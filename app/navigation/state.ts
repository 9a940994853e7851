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
