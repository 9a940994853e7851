import { appSettings } from '@/core/base/config';
import { appStore } from '@/core/store';

import { routeTo, type StateRecord, visitorState } from '../state';
import { browserLinks, deepLinkRoutes, workshopLinks } from './deepLinkRoutes';
import { getAppPath } from './hosts';
import { splitAddress } from './pattern';

const links = [
  ...deepLinkRoutes,
  ...browserLinks,
  ...(appSettings.production ? [] : workshopLinks),
];

const isLoggedIn = () => Boolean(appStore.getState().user);

/** The one matching rule: the entry that takes most of the path literally, then the first. */
export function findDestination(address: string) {
  const { path, query } = splitAddress(getAppPath(address));
  const [best] = links
    .flatMap(({ match, build }, position) => {
      const params = match(path);
      return params ? [{ build, params, position, loose: Object.keys(params).length }] : [];
    })
    .sort((a, b) => a.loose - b.loose || a.position - b.position);
  return best?.build(best.params, query);
}

/** The state that shows an address to whoever uses the app now; nothing if there is none. */
export function dispatchRoute(address: string): StateRecord | undefined {
  const destination = findDestination(address);
  return isLoggedIn() ? destination?.state : destination?.visitor;
}

/** The same, but a visitor is told when the address needs a login. */
export function stateForAddress(address: string) {
  if (!findDestination(address)) return undefined;
  return (
    dispatchRoute(address) ??
    visitorState(routeTo('NotOnboarded', { address: getAppPath(address) }))
  );
}

/** The route that shows an address over the screens that are open, if it can be shown that way. */
export const findPushRoute = (address: string) =>
  isLoggedIn() ? findDestination(address)?.push : undefined;
