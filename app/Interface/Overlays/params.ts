import type { ComponentType, ReactNode } from 'react';
import type { HeadedPerson } from './ActionDrawerUserHeader';
import type { BottomSheetOptionProps } from './BottomSheetOption';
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

/** The index in `options`, or "left" for the action beside the title. */
export type BottomSheetChoice = number | 'left';

export interface BottomSheetParams {
  options?: readonly (string | BottomSheetOptionProps)[];
  /** These two options become the footer's buttons. */
  submitButtonIndex?: number;
  cancelButtonIndex?: number;
  /** Counts the rows as they are shown, without the footer's buttons. */
  destructiveButtonIndex?: number;
  /** `false` reports a row at once and keeps the sheet open. */
  closeOnChange?: boolean;
  title?: string;
  subtitle?: string;
  message?: string;
  leftAction?: string;
  user?: HeadedPerson & { _id?: string; invited?: boolean };
  userOnPress?: () => void;
  headerChildren?: ReactNode;
  searchable?: boolean;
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
