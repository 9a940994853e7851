import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, type TextInput, View } from 'react-native';

import { Fade, outOfReach } from '@/Interface/Motion';
import { useLeave } from '@/navigation';

import { MainView } from './MainView';

/** The navigator's own fade comes first; a browser has none. */
const ARRIVAL = Platform.select({ android: 300, web: 50, default: 400 });
const HEAD_START = 45;
const SLIDE = 300;

export function useOpening() {
  const [phase, setPhase] = useState<'arriving' | 'open' | 'leaving'>('arriving');
  const leave = useLeave();
  /** The search field, which gets the caret. */
  const field = useRef<TextInput>(null);

  useEffect(() => {
    if (phase === 'open') return field.current?.focus();
    const timer =
      phase === 'arriving'
        ? setTimeout(() => setPhase('open'), ARRIVAL)
        : setTimeout(leave, HEAD_START);
    return () => clearTimeout(timer);
  }, [phase, leave]);

  return { isOpen: phase === 'open', close: () => setPhase('leaving'), field };
}

interface OpeningProps {
  isOpen: boolean;
  /** Looks like the top of the screen that the search was opened from. */
  picture: ReactNode;
  /** From the field in the picture up to the search's own. */
  distance: number;
  children: ReactNode;
}

/** A search that starts as the screen under it, whose top slides away as the search comes up. */
export function Opening({ isOpen, picture, distance, children }: OpeningProps) {
  return (
    <MainView style={styles.screen}>
      <View {...outOfReach(true)} style={styles.picture}>
        <Fade shown={!isOpen} duration={SLIDE} style={moved(isOpen ? -distance : 0)}>
          <Fade shown={!isOpen} duration={isOpen ? SLIDE / 2 : SLIDE}>
            {picture}
          </Fade>
        </Fade>
      </View>
      <Fade shown={isOpen} duration={SLIDE} style={[styles.screen, moved(isOpen ? 0 : distance)]}>
        {children}
      </Fade>
    </MainView>
  );
}

const moved = (translateY: number) => ({ transform: [{ translateY }] });

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
