import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { Platform, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { coreApiActions } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { createStyles, useStyles } from '@/Interface/Theme';
import { navigationRef } from '@/navigation';
import { runAfterInteractions } from '@/utils';

interface CrossFadeProps {
  Placeholder: ComponentType;
  isLoading?: boolean;
  /** Keeps the skeleton over the content, to compare the two. */
  debug?: boolean;
  children?: ReactNode;
}

function reportRenderTime(duration: number) {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
  if (!route) return;
  VerboseLog.info('LogPerf', `Screen "${route}" loaded and rendered in ${duration}ms`);
  coreApiActions.measureRenderTime(route, duration);
}

/** Whether the transition that brought the screen has ended. Reports how long that took. */
function useHasArrived() {
  const [start] = useState(Date.now);
  // Nothing moves in a browser.
  const [hasArrived, setArrived] = useState(Platform.OS === 'web');
  useEffect(
    () =>
      runAfterInteractions(() => {
        setArrived(true);
        reportRenderTime(Date.now() - start);
      }),
    [start],
  );
  return hasArrived;
}

/** Covers a screen with its skeleton while it loads, and while it is built during its transition. */
export function CrossFade({ Placeholder, isLoading, debug, children }: CrossFadeProps) {
  const styles = useStyles(themed);
  const isReady = useHasArrived() && !isLoading;

  return (
    <View style={styles.area}>
      {!isLoading && children}
      {(!isReady || debug) && (
        <Animated.View
          exiting={Platform.OS === 'ios' ? FadeOut.delay(10).duration(150) : undefined}
          style={[styles.cover, isReady && styles.seeThrough]}
        >
          <Placeholder />
        </Animated.View>
      )}
    </View>
  );
}

const themed = createStyles(({ theme: { main } }) => ({
  area: { flex: 1, backgroundColor: main.backgroundColor },
  cover: {
    position: 'absolute',
    inset: 0,
    zIndex: 100,
    overflow: 'hidden',
    backgroundColor: main.backgroundColor,
  },
  seeThrough: { opacity: 0.9 },
}));
