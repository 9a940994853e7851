import { CommonActions, type NavigationAction } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import { tabNames, tabRoutes } from './routes';
import { getFocusedRoutes, type StateRecord } from './state';

const holds = (state: StateRecord | undefined, name: string) => state?.routeNames?.includes(name);

/** Opens a route by its bare name, or returns to it where the stack already has one of that name. */
export function openAction(name: string, params: object = {}): NavigationAction {
  const action = CommonActions.navigateDeprecated(name, params);
  const root: StateRecord | undefined = navigationRef.isReady()
    ? navigationRef.getRootState()
    : undefined;
  if (holds(root, name) || getFocusedRoutes(root).some(({ state }) => holds(state, name))) {
    return action;
  }

  // Seen from a modal or an overlay, the library would pick the tab that was mounted last.
  const [tab] = getFocusedRoutes(root?.routes[0]?.state);
  if (holds(tab?.state, name)) return { ...action, target: tab?.state?.key };

  // A tab that was never shown has no stack yet that could take the action.
  const owner = tabNames.find((tabName) => tabRoutes[tabName].some((own) => own === name));
  return owner
    ? CommonActions.navigateDeprecated(owner, { screen: name, params, initial: false, pop: true })
    : action;
}
