import type { ComponentType, ReactNode } from 'react';
import type { BottomSheetChoice, BottomSheetParams } from './BottomSheetScreen';
import type { DrawerTint } from './DrawerParts';

/** How every overlay is closed: it animates out, leaves its route, then runs the callback. */
export interface ClosingParams {
  close?: boolean;
  callback?: () => void;
  /** The person can't dismiss it. */
  lock?: boolean;
}

export interface DrawerParams extends ClosingParams {
  /** Chooses the vibration on opening. */
  type?: 'success' | 'warning';
  tint?: DrawerTint;
  /** Shows the grab bar. */
  handler?: boolean;
  scrollable?: boolean;
}

export interface SplashScreenParams extends ClosingParams {
  closeButton?: boolean;
  /** Runs in place of the whole closing. */
  closeFunc?: () => void;
}

export interface FullscreenModalParams {
  initialRouteName?: string;
  screens?: Record<string, ComponentType>;
  params?: object;
}

interface Content {
  children?: ReactNode;
}

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    Drawer: DrawerParams & Content;
    ModalPrompt: DrawerParams & { elements: ReactNode; processing?: Record<string, boolean> };
    BottomSheet: ClosingParams &
      BottomSheetParams & { onChoose?: (choice: BottomSheetChoice) => void };
    Dialog: ClosingParams & Content;
    Popup: ClosingParams & Content;
    SplashScreen: SplashScreenParams & Content;
    FullscreenModal: FullscreenModalParams;
  }
}
