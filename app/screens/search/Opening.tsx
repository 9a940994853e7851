/*
 * Plays the passage from Home's top to the search and back. useOpening holds the phase and its
 * timers, and Opening draws from isOpen alone. The caller hands isOpen from one to the other, and
 * goes back through close, so that the slide is played before the screen is left.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { RootStackHeader } from '@/Interface/Header';
import { MainView } from '@/Interface/MainView';
import { Fade, outOfReach } from '@/Interface/Motion';
import { useLeave } from '@/navigation';

import { MagicSearchTrigger } from './MagicSearchTrigger';

/** The navigator's own fade comes first; a browser has none. */
const ARRIVAL = Platform.select({ android: 300, web: 50, default: 400 });
/**
 * On closing, the screen is left 45 ms into the slide back of 300 ms.
 */
const HEAD_START = 45;
const SLIDE = 300;
/** From the card's field on Home up to the search's own. */
const DISTANCE = 142;

export function useOpening() {
  const [phase, setPhase] = useState<'arriving' | 'open' | 'leaving'>('arriving');
  const leave = useLeave();

  // Each phase but open has one timer. The cleanup drops it when the phase changes, so closing
  // during the arrival cannot end in open.
  useEffect(() => {
    if (phase === 'open') return;
    const timer =
      phase === 'arriving'
        ? setTimeout(() => setPhase('open'), ARRIVAL)
        : setTimeout(leave, HEAD_START);
    return () => clearTimeout(timer);
  }, [phase, leave]);

  return { isOpen: phase === 'open', close: () => setPhase('leaving') };
}

/** Starts as a picture of Home's top, which slides away as the search takes its place. */
export function Opening({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  // On opening, the picture fades out in 150 ms while its slide takes 300. Both layers move up by
  // the same 142, so they seem to be one.
  return (
    <MainView style={styles.screen}>
      <View {...outOfReach(true)} style={styles.picture}>
        <Fade shown={!isOpen} duration={SLIDE} style={moved(isOpen ? -DISTANCE : 0)}>
          <Fade shown={!isOpen} duration={isOpen ? SLIDE / 2 : SLIDE}>
            <RootStackHeader noShadow noConnectionBar />
            <MagicSearchTrigger style={styles.trigger} />
          </Fade>
        </Fade>
      </View>
      <Fade shown={isOpen} duration={SLIDE} style={[styles.screen, moved(isOpen ? 0 : DISTANCE)]}>
        {children}
      </Fade>
    </MainView>
  );
}

const moved = (translateY: number) => ({ transform: [{ translateY }] });

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  trigger: { marginTop: 6 },
});
