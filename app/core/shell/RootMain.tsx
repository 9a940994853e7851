import { Fragment } from 'react';
import { StatusBar } from 'react-native';

import { useLocale } from '@/i18n';
import { AlertHost } from '@/Interface/Overlays';
import { SnackbarOverlay } from '@/Interface/Snackbar';
import { useTheme } from '@/Interface/Theme';
import { Navigation } from '@/navigation/navigators';

import { navigatorKey } from './navigationMode';
import { useRootMain } from './useRootMain';

/** The shell: the navigators, and what lies above every screen. */
export function RootMain() {
  const { defaultStatusBar } = useTheme();
  const { mode } = useRootMain();
  const language = useLocale();

  return (
    <>
      <StatusBar barStyle={defaultStatusBar} />
      <Navigation key={navigatorKey(mode)} {...mode} overSheets={<SnackbarOverlay />} />
      <Fragment key={language}>
        <SnackbarOverlay />
        <AlertHost />
      </Fragment>
    </>
  );
}
