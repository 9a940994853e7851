import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import { Linking, Platform } from 'react-native';

import { VerboseLog } from '@/core/base/VerboseLog';

import { isSupportedHost } from './links/hosts';
import { findPushRoute } from './links/RouteDispatcher';
import { handleTuvoUrl } from './links/TuvoUri';
import { navigationRef } from './navigationRef';
import { openAction } from './openAction';
import type { ParamsArgument, RouteName } from './routes';
import { routeTo, stackOf, type StateRecord, tabState } from './state';

/** A screen's `navigation`. Without one, a request acts from the screen in front outwards. */
export interface NavigationHandle {
  dispatch(action: NavigationAction): void;
  getState(): StateRecord | undefined;
}

type Handle = NavigationHandle | null;
type Target<Name extends RouteName> = ParamsArgument<Name, [navigation?: Handle]>;

const DEBOUNCE = Platform.OS === 'ios' ? 300 : 500;
const SECOND_POP_DELAY = 100;

function dispatch(action: NavigationAction, navigation?: Handle) {
  if (!navigationRef.isReady()) return false;
  (navigation ?? navigationRef).dispatch(action);
  return true;
}

let dropWaitingStep: (() => void) | undefined;

/** Of a burst of requests from anywhere only the last is carried out; the others answer false. */
function debounced(getAction: () => NavigationAction, navigation?: Handle) {
  if (!navigationRef.isReady()) return Promise.resolve(false);
  dropWaitingStep?.();
  return new Promise<boolean>((resolve) => {
    const timer = setTimeout(() => resolve(dispatch(getAction(), navigation)), DEBOUNCE);
    dropWaitingStep = () => {
      clearTimeout(timer);
      resolve(false);
    };
  });
}

/** Routes without keys are new to the navigators, which therefore build their screens afresh. */
const withoutKeys = ({ index, routes }: StateRecord): StateRecord => ({
  index,
  routes: routes.map(({ name, params, state }) => ({
    name,
    params,
    state: state && withoutKeys(state),
  })),
});

/** Opens an address over the screens that are open, and tells whether it can be opened that way. */
export function dispatchNavigate(address: string) {
  const route = findPushRoute(address);
  if (route) void debounced(() => openAction(route.name, route.params));
  return Boolean(route);
}

/** The one way to move between screens. Nothing happens while no container is ready. */
export const Navigate = {
  /** Shares one debounce with `back`: for a sequence of steps use `immediate` and `pop`. */
  to: <Name extends RouteName>(name: Name, ...[params, navigation]: Target<Name>) =>
    debounced(() => openAction(name, params), navigation),

  immediate: async <Name extends RouteName>(name: Name, ...[params, navigation]: Target<Name>) =>
    dispatch(openAction(name, params), navigation),

  back: (navigation?: Handle) => debounced(CommonActions.goBack, navigation),

  pop: async (count = 1, navigation?: Handle) => dispatch(StackActions.pop(count), navigation),

  popToTop: async (navigation?: Handle) => dispatch(StackActions.popToTop(), navigation),

  /** Leaves a modal flow from any of its steps. */
  async closeModal(navigation?: Handle) {
    const steps = navigation?.getState()?.routes.length ?? 0;
    const popped = dispatch(StackActions.popToTop(), navigation);
    // A stack that is at its first step passes the request on to the root stack.
    if (popped && steps > 1) {
      setTimeout(() => dispatch(StackActions.popToTop(), navigation), SECOND_POP_DELAY);
    }
    return popped;
  },

  setParams: async (params: object = {}, navigation?: Handle) =>
    dispatch(CommonActions.setParams(params), navigation),

  resetStack<Name extends RouteName>(name: Name, ...[params, navigation]: Target<Name>) {
    Navigate.resetWithState(stackOf({ name, params }), navigation);
  },

  resetWithState(state: StateRecord, navigation?: Handle) {
    dispatch(CommonActions.reset(state), navigation);
  },

  applyHistory(state?: Partial<StateRecord>, navigation?: Handle) {
    if (state?.routes) Navigate.resetWithState({ ...state, routes: state.routes }, navigation);
  },

  /** Builds the screens of a navigator again, with the same routes and parameters. */
  reloadRoute(navigation?: Handle, delay = 300) {
    if (!navigationRef.isReady()) return;
    const state = navigation ? navigation.getState() : navigationRef.getRootState();
    if (state) setTimeout(() => Navigate.resetWithState(withoutKeys(state), navigation), delay);
  },

  ApplySettings() {
    Navigate.resetWithState(tabState('Home', [], routeTo('ApplySettings')));
  },

  /** Opens the app's own addresses in the app, and other web addresses in the browser. */
  handleUrl(address: string, { preserveHistory = false } = {}) {
    if (!navigationRef.isReady()) return;
    if (/^(https?|ftp):\/\//i.test(address) && !isSupportedHost(address)) {
      Linking.openURL(address).catch((error) =>
        VerboseLog.warn('Navigate', 'Could not open the browser', error),
      );
    } else if (!preserveHistory || !dispatchNavigate(address)) {
      handleTuvoUrl(address);
    }
  },

  /** Replaces all open screens by those of the address. */
  openUrl: (address: string) => Navigate.handleUrl(address),

  /** Keeps the open screens where the address allows it. */
  navigateToUrl: (address: string) => Navigate.handleUrl(address, { preserveHistory: true }),
};
