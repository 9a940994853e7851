import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import { Linking, Platform } from 'react-native';

import { VerboseLog } from '@/core/base/VerboseLog';

import { isSupportedHost } from './links/hosts';
import { findPushRoute } from './links/RouteDispatcher';
import { handleTuvoUrl } from './links/TuvoUri';
import { navigationRef } from './navigationRef';
import { openAction } from './openAction';
import { modalRoutes, type ParamsArgument, type RouteName } from './routes';
import { type RouteRecord, routeTo, stackOf, type StateRecord, tabState } from './state';

/** A screen's `navigation`. Without one, a request acts from the screen in front outwards. */
export interface NavigationHandle {
  dispatch(action: NavigationAction): void;
  getState(): StateRecord | undefined;
  canGoBack(): boolean;
}

type Handle = NavigationHandle | null;
type Target<Name extends RouteName> = ParamsArgument<Name, [navigation?: Handle]>;

const DEBOUNCE = Platform.OS === 'ios' ? 300 : 500;

function dispatch(action: NavigationAction, navigation?: Handle) {
  if (!navigationRef.isReady()) return false;
  (navigation ?? navigationRef).dispatch(action);
  return true;
}

const canGoBack = (navigation?: Handle) =>
  navigationRef.isReady() && (navigation ?? navigationRef).canGoBack();

let dropWaitingStep: (() => void) | undefined;

/** Of a burst of requests from anywhere only the last is carried out; the others answer false. */
function debounced(step: () => boolean) {
  if (!navigationRef.isReady()) return Promise.resolve(false);
  dropWaitingStep?.();
  return new Promise<boolean>((resolve) => {
    const timer = setTimeout(() => resolve(step()), DEBOUNCE);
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

const holdsStack = ({ state }: RouteRecord, key: string): boolean =>
  !!state && (state.key === key || state.routes.some((route) => holdsStack(route, key)));

/** The modal that holds a stack. A modal without a stack of its own is the one in front. */
function findModal(root: StateRecord, stackKey = root.key ?? '') {
  const modals = root.routes.filter(({ name }) => modalRoutes.some((modal) => modal === name));
  return modals.findLast((route) => stackKey === root.key || holdsStack(route, stackKey));
}

/** Opens an address over the screens that are open, and tells whether it can be opened that way. */
export function dispatchNavigate(address: string) {
  const route = findPushRoute(address);
  if (route) void debounced(() => dispatch(openAction(route.name, route.params)));
  return Boolean(route);
}

/** The one way to move between screens. Nothing happens while no container is ready. */
export const Navigate = {
  /** Shares one debounce with `back`: for a sequence of steps use `immediate` and `pop`. */
  to: <Name extends RouteName>(name: Name, ...[params, navigation]: Target<Name>) =>
    debounced(() => dispatch(openAction(name, params), navigation)),

  immediate: async <Name extends RouteName>(name: Name, ...[params, navigation]: Target<Name>) =>
    dispatch(openAction(name, params), navigation),

  /** Does nothing where no way leads back: the library would pop a stack that is out of sight. */
  back: (navigation?: Handle) =>
    debounced(() => canGoBack(navigation) && dispatch(CommonActions.goBack(), navigation)),

  pop: async (count = 1, navigation?: Handle) => dispatch(StackActions.pop(count), navigation),

  popToTop: async (navigation?: Handle) => dispatch(StackActions.popToTop(), navigation),

  /** Closes the modal in which the screen stands, from any of its steps, and nothing else. */
  async closeModal(navigation?: Handle) {
    const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    const modal = root && findModal(root, navigation?.getState()?.key);
    return !!modal && dispatch({ ...StackActions.pop(), source: modal.key, target: root.key });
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
