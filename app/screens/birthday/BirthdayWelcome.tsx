/*
 * Greets with a cake and a speech bubble that pop in together, under confetti. A single shared
 * value drives both size and opacity, and the button hands control back through `onTeam`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { useMount } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { MainView, MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';

/**
 * `Easing.back` runs past its target before settling, so the content grows slightly beyond full
 * size and then shrinks back to it.
 */
const POP = { duration: 400, easing: Easing.out(Easing.back(2.25)) };

export function BirthdayWelcome({ onTeam }: { onTeam: () => void }) {
  // Starting at three quarters rather than 0 keeps the content visible during the delay.
  const size = useSharedValue(0.75);
  // Waits 300 ms and then runs for 400, so the content is at rest about 700 ms after mounting.
  useMount(() => size.set(withDelay(300, withTiming(1, POP))));
  const popIn = useAnimatedStyle(() => ({
    opacity: size.get(),
    transform: [{ scale: size.get() }],
  }));

  // The confetti comes last and outside the animated view, so it lies over the content and does
  // not scale with it.
  return (
    <MainView>
      <MainViewList>
        <Animated.View style={[styles.content, popIn]}>
          <Illustration.BirthdayCake width={128} height={160} />
          <TalkBubble direction="Up" style={styles.bubble}>
            <Typography role="heading" variant="HeaderM" style={styles.title}>
              {__('birthday.title')}
            </Typography>
            <Paragraph>{__('birthday.beginning')}</Paragraph>
            <Button
              variant="Quaternary"
              size="Small"
              rightComponent={<Icons.Users />}
              onPress={onTeam}
              style={styles.button}
            >
              {__('birthday.meet_action')}
            </Button>
            <Paragraph>{__('birthday.thanks')}</Paragraph>
            <Paragraph>{__('birthday.future')}</Paragraph>
            <Paragraph>{__('birthday.greeting')}</Paragraph>
          </TalkBubble>
        </Animated.View>
      </MainViewList>
      <Illustration.Confetti />
    </MainView>
  );
}

/**
 * Declared below its use, which works because it is only read on rendering, when the whole module
 * has already run. The same goes for `styles`.
 */
const Paragraph = ({ children }: { children: ReactNode }) => (
  <Typography variant="Description" color="SecondaryGrey" style={styles.paragraph}>
    {children}
  </Typography>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 32, paddingBottom: 24 },
  bubble: { marginTop: 8, marginHorizontal: 24 },
  title: { marginBottom: 4, textAlign: 'center' },
  button: { marginVertical: 8 },
  paragraph: { marginVertical: 4 },
});
