import { isRecord } from './records';

/** A navigator's state, or one of its routes. */
interface NavigationRecord {
  name?: string;
  params?: object;
  index?: number;
  routes?: readonly NavigationRecord[];
  state?: NavigationRecord;
}

const NO_PARAMS = Object.freeze({});

/** The focused route of a navigator's state; the state itself when it has none. */
export function getCurrentRouteState(state?: NavigationRecord): NavigationRecord | undefined {
  return state?.routes?.[state.index ?? -1] ?? state;
}

/** The name of the focused route, or with `params` its parameters. */
export function getCurrentRoute(state: NavigationRecord | undefined): string | undefined;
export function getCurrentRoute(state: NavigationRecord | undefined, params: true): object;
export function getCurrentRoute(state: NavigationRecord | undefined, params = false) {
  const route = getCurrentRouteState(state);
  return params ? (route?.params ?? NO_PARAMS) : route?.name;
}

/** The position of the last route of that name, else 0. */
export function getRouteIndex(state: NavigationRecord, name: string): number {
  return Math.max(0, state.routes?.findLastIndex((route) => route.name === name) ?? 0);
}

/** The parameters of the given route; without a route, those of the navigator's focused one. */
export function getRouteParams<Params extends object>(props: {
  route: { params?: Params };
}): Partial<Params>;
export function getRouteParams(props: {
  navigation?: { getState(): NavigationRecord | undefined };
}): Record<string, unknown>;
export function getRouteParams(props: {
  route?: NavigationRecord;
  navigation?: { getState(): NavigationRecord | undefined };
}): object {
  return (props.route ?? getCurrentRouteState(props.navigation?.getState()))?.params ?? NO_PARAMS;
}

const BOOKKEEPING = ['key', 'routeNames', 'stale', 'type'];
const SHELL_PARAMS = [
  'isOnboardingStack',
  'loggedIn',
  'requireAcceptTerms',
  'requireNewName',
  'store',
  'user',
];

const without = (record: object, keys: string[]) =>
  Object.fromEntries(Object.entries(record).filter(([key]) => !keys.includes(key)));

function cleaned({ params, routes, state, ...rest }: NavigationRecord): NavigationRecord {
  const ownParams = isRecord(params) ? without(params, SHELL_PARAMS) : {};
  return {
    ...without(rest, BOOKKEEPING),
    ...(Object.keys(ownParams).length > 0 && { params: ownParams }),
    ...(routes && { routes: routes.map(cleaned) }),
    ...(state && { state: cleaned(state) }),
  };
}

/** A copy of the whole navigation state without its bookkeeping, for a person to read. */
export function getNavigationState(source: {
  getRootState?(): NavigationRecord | undefined;
  getState?(): NavigationRecord | undefined;
}): NavigationRecord | undefined {
  const state = source.getRootState?.() ?? source.getState?.();
  return state && cleaned(state);
}
