import { CommonActions } from '@react-navigation/native';

import { addressTrail } from '../links/addressTrail';
import { stateForAddress } from '../links/RouteDispatcher';
import { navigationRef } from '../navigationRef';
import { openAction } from '../openAction';
import type { NavigationMode } from '../routes';
import { getActiveRoute } from '../state';

// The browser's history is kept exactly as deep as the app's way back, one entry for each screen,
// modal and overlay. Each entry knows its step, so a move in the history tells its direction.

/** A browser says nothing when it cannot go back as far as it was asked to. */
const TRAVEL_TIME = 1000;

const shownAddress = () => location.pathname + location.search;
const storedStep = (): number | undefined => history.state?.step;

let step = storedStep() ?? 0;
/** Set while the history is on its way back because the app went back. */
let travel: ReturnType<typeof setTimeout> | undefined;
let wasLoggedIn = false;

function arrive(at: number) {
  clearTimeout(travel);
  travel = undefined;
  step = at;
  mirror();
}

function mirror() {
  if (travel || !navigationRef.isReady()) return;
  const trail = addressTrail(navigationRef.getRootState());
  const last = trail.length - 1;

  if (step > last) {
    travel = setTimeout(() => arrive(last), TRAVEL_TIME);
    history.go(last - step);
    return;
  }
  if (storedStep() !== step || shownAddress() !== trail[step]) {
    history.replaceState({ step }, '', trail[step]);
  }
  while (step < last) history.pushState({ step: ++step }, '', trail[step]);
}

/** Screens with an address open again; overlays and the like are over once they were closed. */
function goForward() {
  const address = shownAddress();
  if (address === addressTrail(navigationRef.getRootState()).at(-1)) return;
  const route = getActiveRoute(stateForAddress(address));
  if (route) navigationRef.dispatch(openAction(route.name, route.params));
}

addEventListener('popstate', () => {
  const reached = storedStep() ?? step + 1;
  if (!travel && navigationRef.isReady()) {
    if (reached > step) goForward();
    for (let left = step - reached; left > 0; left--)
      navigationRef.dispatch(CommonActions.goBack());
  }
  // Also puts the entry back when a screen with unsaved changes refused to be left.
  arrive(reached);
});

export const AddressBar = {
  /** The address in the bar, unless it is what somebody left behind who has just logged out. */
  getInitialState({ loggedIn, isOnboardingStack, requireAcceptTerms }: NavigationMode) {
    const isHeldUp = loggedIn && (isOnboardingStack || requireAcceptTerms);
    const hasLoggedOut = wasLoggedIn && !loggedIn;
    return isHeldUp || hasLoggedOut ? undefined : stateForAddress(shownAddress());
  },

  /** Follows a change of the navigation state. */
  update({ loggedIn }: NavigationMode) {
    wasLoggedIn = loggedIn;
    mirror();
  },
};
