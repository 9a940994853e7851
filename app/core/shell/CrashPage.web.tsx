import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { newBuild } from '@/core/base/newBuild';
import { restartApp, restartSafely } from '@/core/session';
import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';
import { EmptyState } from '@/Interface/MainView';

import type { CrashPageProps } from './CrashPage';

/** Stands in for a screen, or for the whole app. It needs neither a line nor the store. */
export function CrashPage({ onRetry }: CrashPageProps) {
  const navigation = use(NavigationContext);

  // A tab stays when one goes elsewhere, and is tried again when one returns.
  const hasLeft = useRef(false);
  useEffect(() => {
    const stops = [
      navigation?.addListener('blur', () => {
        hasLeft.current = true;
      }),
      navigation?.addListener('focus', () => {
        if (hasLeft.current) onRetry();
      }),
    ];
    return () => stops.forEach((stop) => stop?.());
  }, [navigation, onRetry]);

  async function startAgain() {
    history.replaceState(null, '', '/');
    // Without a line a browser goes on with the page that it has.
    if (!(await newBuild.look())) onRetry();
    else if (navigation) void restartSafely();
    // Where all of the app has broken, nothing is left that could ask or wait.
    else restartApp();
  }

  // What lies under a screen is still as the person left it.
  const action = navigation?.canGoBack()
    ? { children: __('system.back'), onPress: () => navigation.goBack() }
    : { children: __('errors.crash.action'), onPress: () => void startAgain() };
  return (
    <View role="alert" style={styles.page}>
      <EmptyState
        illustration={<Illustration.Cat />}
        title={__('errors.crash.title')}
        body={__('errors.crash.body')}
        action={action}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
