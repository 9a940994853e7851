import { Keyboard } from 'react-native';

import { appStore, coreStateActions } from '@/core/store';
import { deepEqual, runAfterInteractions } from '@/utils';

import { rootRoutes } from '../routes';
import { getFocusedRoutes, type StateRecord } from '../state';

const ROUTES_WITHOUT_KEYBOARD = ['Location', 'Terms'];

function describeFront(state: StateRecord | undefined) {
  const focused = getFocusedRoutes(state);
  const front = focused.at(-1);
  if (!front) return undefined;
  const { name, params } = front;
  // The steps of a flow lie in its modal or overlay, whether or not it tells them so.
  return {
    name,
    isStatic: focused.some((route) => route.params?.isStatic),
    isModal: focused.some((route) => route.params?.isModal),
    tabVisibility: params?.tabVisibility !== false,
    dismissKeyboard: params?.dismissKeyboard === true || ROUTES_WITHOUT_KEYBOARD.includes(name),
  };
}

type Front = NonNullable<ReturnType<typeof describeFront>>;

function record({ name, isStatic, isModal, tabVisibility, dismissKeyboard }: Front) {
  if (rootRoutes.some((root) => root === name)) {
    appStore.dispatch(coreStateActions.setLastVisit(name));
  }
  if (isStatic) return;
  appStore.dispatch(coreStateActions.setNavigationStatus({ isModal, tabVisibility }));
  if (dismissKeyboard) Keyboard.dismiss();
}

/** Tells the store what kind of screen is in front, after the transition so as not to disturb it. */
export function createStatusRecorder() {
  let last: Front | undefined;

  return (state: StateRecord | undefined) => {
    const front = describeFront(state);
    if (!front || deepEqual(front, last)) return;
    last = front;
    requestAnimationFrame(() => runAfterInteractions(() => record(front)));
  };
}
