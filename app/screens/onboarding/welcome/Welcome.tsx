/*
 * Draws the first screen: a background, the logo with a random picture, and over them the sheet
 * for logging in. The screen measures its own height and hands it to `WelcomeFooter`, which needs
 * it to work out how the sheet moves.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLayout, useShake } from '@/hooks';
import { Illustration, Tuvo } from '@/Interface/Illustrations';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';

import { useStepTracking } from '../kit/tracking';
import { RESTING_HEIGHT } from './useSheet';
import { WelcomeBackground } from './WelcomeBackground';
import { WelcomeFooter } from './WelcomeFooter';

const VARIANTS = ['TangledWoman', 'ManOnACycle', 'ManOnAComputer', 'HandstandWoman'] as const;

/**
 * `Math.random` stays below 1, so the index runs from 0 to 3: 0.6 gives 2.4, then 2, which is
 * ManOnAComputer. The fallback is there for the type only.
 */
const randomVariant = () => VARIANTS[Math.floor(Math.random() * VARIANTS.length)] ?? VARIANTS[0];

/** What a visitor sees first. A shake of the phone brings another picture. */
export function Welcome() {
  const styles = useStyles(themed);
  const isDark = useTheme().name === 'dark';
  const { height, onLayout } = useLayout();
  // The function itself is passed, not its result, so React draws a picture once on mounting and
  // not in every render.
  const [variant, setVariant] = useState(randomVariant);
  const Picture = Illustration[variant];

  // The draw may hit the picture already shown, one time in four, and then nothing changes.
  useShake(() => setVariant(randomVariant()));
  useStepTracking('Welcome');

  return (
    <View style={styles.screen} onLayout={onLayout}>
      <WelcomeBackground />
      <View style={styles.stage}>
        <View accessible role="heading" aria-label="Tuvo">
          <Tuvo height={40} white={isDark} backgroundColor="transparent" />
        </View>
        <View style={styles.room}>
          <View style={styles.picture}>
            <Picture width="100%" height="100%" style={StyleSheet.absoluteFill} />
          </View>
        </View>
      </View>
      <WelcomeFooter height={height} />
    </View>
  );
}

Welcome.navigationOptions = { headerShown: false };

/**
 * The stage ends where the resting sheet begins, so the sheet does not cover the picture until it
 * rises.
 */
const themed = createStyles(({ insets }) => ({
  screen: { flex: 1, overflow: 'hidden' },
  stage: {
    flex: 1,
    paddingTop: insets.top + 16,
    paddingHorizontal: 24,
    paddingBottom: RESTING_HEIGHT,
  },
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 16 },
  picture: { flex: 1, width: '100%', maxWidth: 320, maxHeight: 340 },
}));
