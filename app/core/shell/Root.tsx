/*
 * Wraps the app in its providers and shows a loading view until both fonts and texts are there;
 * only then is RootMain mounted.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { AppDefaults } from '@/core/base/AppDefaults';
import { StoreProvider } from '@/core/store';
import { useTexts } from '@/i18n';
import { KeyboardProvider } from '@/Interface/Keyboard';
import { AppColumn } from '@/Interface/Surface';
import { themeNamed, ThemeProvider } from '@/Interface/Theme';
import { useAppFonts } from '@/Interface/Typography';
import { NavigationLoading } from '@/navigation/navigators';

import { CrashGuard } from './CrashGuard';
import { RootMain } from './RootMain';

/** The providers that every screen needs. The theme is chosen once for each launch. */
export function Root() {
  // The function runs at the first drawing only, so a theme stored later has no effect here until
  // Root is mounted again.
  const [theme] = useState(() => themeNamed(AppDefaults.getTheme()));
  const hasFonts = useAppFonts();
  const hasTexts = useTexts();

  // CrashGuard lies inside the theme and the store, so both stay mounted when it swaps the app for
  // the crash page. It catches only what breaks below it: an error in these outer providers, or in
  // the hooks above, passes it by.
  return (
    <GestureHandlerRootView style={styles.fill}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <ThemeProvider theme={theme}>
          <StoreProvider>
            <CrashGuard>
              <KeyboardProvider>
                <AppColumn>{hasFonts && hasTexts ? <RootMain /> : <NavigationLoading />}</AppColumn>
              </KeyboardProvider>
            </CrashGuard>
          </StoreProvider>
        </ThemeProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
