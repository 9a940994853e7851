import type { PayloadAction } from '@reduxjs/toolkit';
import type { AlertType, KeyboardTypeOptions } from 'react-native';

import { createStateSlice } from '../createStateSlice';

export type SnackbarVariant = 'Success' | 'Error' | 'Warning' | 'Info';

export interface SnackbarRecord {
  key: string | number;
  body: string;
  variant: SnackbarVariant;
  /** In ms, from its first display. */
  duration: number;
  /** Called once, after the snackbar has left the queue. */
  onDismiss?: () => void;
}

/** The snackbars that wait to be shown or are being shown, oldest first. */
export const snackbar = createStateSlice({
  name: 'snackbar',
  initialState: [] as SnackbarRecord[],
  reducers: {
    addSnackbar: (state, { payload }: PayloadAction<SnackbarRecord>) => [...state, payload],
    removeSnackbar: (state, { payload }: PayloadAction<SnackbarRecord['key']>) =>
      state.filter(({ key }) => key !== payload),
    clearSnackbars: () => [],
  },
});

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  /** In a prompt it is given the typed text. */
  onPress?: (text: string) => unknown;
}

export interface AlertOptions {
  /** Whether a tap beside the alert, or the back button, closes it. Not by default. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export interface AlertRecord extends AlertOptions {
  key: string;
  title: string;
  message?: string;
  buttons: AlertButton[];
  /** Set in a prompt. */
  input?: {
    type: Exclude<AlertType, 'login-password'>;
    defaultValue: string;
    keyboardType?: KeyboardTypeOptions;
  };
}

/** The alerts that the platform cannot show and the app draws itself, oldest first. */
export const alerts = createStateSlice({
  name: 'alerts',
  initialState: [] as AlertRecord[],
  reducers: {
    add: (state, { payload }: PayloadAction<AlertRecord>) => [...state, payload],
    remove: (state, { payload }: PayloadAction<string>) =>
      state.filter(({ key }) => key !== payload),
  },
});
