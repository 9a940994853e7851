import {
  DarkTheme,
  DefaultTheme,
  type NavigationAction,
  NavigationContainer,
} from '@react-navigation/native';
import { type ReactNode, useState } from 'react';

import { screenClosed } from '@/core/base/screenClosed';
import { VerboseLog } from '@/core/base/VerboseLog';
import { useTheme } from '@/Interface/Theme';

import { navigationRef } from '../navigationRef';
import type { NavigationMode } from '../routes';
import { watchClosings } from '../state';
import { AddressBar } from './AddressBar';
import { documentTitle } from './documentTitle';
import { RootStack } from './RootStack';
import { createStatusRecorder } from './statusRecorder';
import { StrayTapGuard } from './StrayTapGuard';

/** Back at the first screen ends up here too, and is no fault. */
const onUnhandledAction = ({ type }: NavigationAction) =>
  VerboseLog.debug('Navigation', `No navigator took the action ${type}`);

interface NavigationProps extends NavigationMode {
  /** Drawn again inside each modal on iOS, whose sheets cover the shell's snackbars and debug bar. */
  overSheets?: ReactNode;
}

/** Holds the whole navigation state. The shell keys it by the mode, so each mode starts afresh. */
export function Navigation({ overSheets, ...mode }: NavigationProps) {
  const { name, main } = useTheme();
  const base = name === 'dark' ? DarkTheme : DefaultTheme;
  const background = main.backgroundColor;
  const [initialState] = useState(() => AddressBar.getInitialState(mode));
  const [recordStatus] = useState(createStatusRecorder);
  const [noteClosing] = useState(() => watchClosings(screenClosed.emit));

  function onChange() {
    recordStatus(navigationRef.getRootState());
    noteClosing(navigationRef.getRootState());
    AddressBar.update(mode);
  }

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={{ ...base, colors: { ...base.colors, background, card: background } }}
      initialState={initialState}
      navigationInChildEnabled
      documentTitle={documentTitle}
      onReady={onChange}
      onStateChange={onChange}
      onUnhandledAction={onUnhandledAction}
    >
      <StrayTapGuard>
        <RootStack mode={mode} overSheets={overSheets} />
      </StrayTapGuard>
    </NavigationContainer>
  );
}
