import type { ReactNode } from 'react';
import { VerboseLog } from '@/core/base/VerboseLog';
import type { NavigationHandle } from '@/navigation';
import { createOverlayService } from './createOverlayService';
import type {
  BottomSheetChoice,
  BottomSheetParams,
  DrawerParams,
  FullscreenModalParams,
  SplashScreenParams,
} from './params';

const drawer = createOverlayService('Drawer', { alsoSteers: ['ModalPrompt'] });

/** Shows an `ActionDrawer` or a `DrawerSheet` over the screen. */
export const Drawer = {
  open(children?: ReactNode, params?: DrawerParams, navigation?: NavigationHandle) {
    drawer.open({ children, ...params }, navigation);
  },
  isDrawer: drawer.isInFront,
  /** The callback runs once the drawer or prompt has gone: at once when none is in front. */
  close(callback?: () => void) {
    if (drawer.isInFront()) drawer.close(callback);
    else callback?.();
  },
  lock() {
    if (drawer.isInFront()) drawer.setParams({ lock: true });
  },
  unlock() {
    if (drawer.isInFront()) drawer.setParams({ lock: false });
  },
  setParams: drawer.setParams,
};

const prompt = createOverlayService('ModalPrompt', { alsoSteers: ['Drawer'] });

/** Shows a prompt that the server composed. */
export const ModalPrompt = {
  show(elements: ReactNode) {
    if (elements) prompt.open({ elements });
    else VerboseLog.warn('ModalPrompt', 'Unable to render modal prompt from passed "elements".');
  },
  isDrawer: Drawer.isDrawer,
  close: Drawer.close,
  /** Marks one of the prompt's actions as running. The callback runs after the prompt has closed. */
  setProcessing(index: number | string, value: boolean, callback?: () => void) {
    if (!prompt.isInFront()) return;
    prompt.setParams({
      processing: { ...prompt.getParam('processing'), [index]: value },
      callback,
    });
  },
  setParams: prompt.setParams,
  getParam: prompt.getParam,
};

const fullscreen = createOverlayService('FullscreenModal');

/** Shows a flow of steps that the server composed. */
export const FullscreenModal = {
  show({ initialRouteName, screens, params }: FullscreenModalParams) {
    // A stack can't start at a step that it doesn't have.
    const first = initialRouteName ?? Object.keys(screens ?? {})[0];
    if (first && screens?.[first]) return fullscreen.open({ initialRouteName, screens, params });
    VerboseLog.warn('FullscreenModal', 'Unable to render fullscreen modal from passed "elements".');
  },
  setParams: fullscreen.setParams,
  getParam: fullscreen.getParam,
};

const choices = createOverlayService('BottomSheet', { guard: 750 });

/** Offers a list of options and reports the index of the chosen one. */
export const BottomSheet = {
  showBottomSheetWithOptions(
    params: BottomSheetParams,
    callback?: (choice?: BottomSheetChoice) => void,
    navigation?: NavigationHandle,
  ) {
    // A choice replaces the route's `callback`; a dismissal leaves this one to run without a value.
    choices.open({ ...params, onChoose: callback, callback }, navigation);
  },
  setParams(params: BottomSheetParams, after?: () => void) {
    choices.setParams(params);
    after?.();
  },
};

const popup = createOverlayService('Popup');

/** Shows a card in the middle of the screen. */
export const Popup = {
  open: (children?: ReactNode, navigation?: NavigationHandle) =>
    popup.open({ children }, navigation),
  close: popup.close,
  setParams: popup.setParams,
};

const splash = createOverlayService('SplashScreen');

/** Shows a page over the whole app. */
export const SplashScreen = {
  open(children?: ReactNode, params?: SplashScreenParams, navigation?: NavigationHandle) {
    splash.open({ children, ...params }, navigation);
  },
  close(callback?: () => void) {
    const closeFunc = splash.getParam('closeFunc');
    if (closeFunc) closeFunc();
    else splash.close(callback);
  },
  setParams: splash.setParams,
};
