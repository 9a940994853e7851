import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { Snackbar } from '@/core/store';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { SplashScreen } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

import { WizardSimpleFooter } from './WizardSimpleFooter';

/** Lets the wizard leave first. */
const DELAY = 100;

/** Shows over the whole app what came of a wizard that is on its way out. */
export function celebrate(summary: ReactNode) {
  // The summary says that all went well, and a message would lie on its buttons.
  Snackbar.clear();
  setTimeout(() => SplashScreen.open(summary), DELAY);
}

const swell = { duration: 1150, easing: Easing.elastic(2) };

interface Action {
  label: string;
  onPress: () => void;
}

interface WizardSummaryProps {
  text: string;
  picture: ReactNode;
  pictureStyle: StyleProp<ViewStyle>;
  done: Action;
  /** Begins the wizard anew. */
  another: Action;
}

/** Celebrates what a person has published. */
export function WizardSummary(props: WizardSummaryProps) {
  const { text, picture, pictureStyle, done, another } = props;
  const scale = useSharedValue(1);
  useEffect(() => scale.set(withTiming(1.015, swell)), [scale]);
  const swelling = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  return (
    <View style={styles.page}>
      <View style={styles.stage}>
        <Animated.View style={[pictureStyle, swelling]}>{picture}</Animated.View>
        <Animated.View entering={FadeIn.delay(400)}>
          <TalkBubble style={styles.bubble}>
            <Typography style={styles.text}>{text}</Typography>
          </TalkBubble>
        </Animated.View>
        <Illustration.Confetti />
      </View>
      <WizardSimpleFooter style={styles.footer}>
        <Button variant="Primary" size="Large" onPress={done.onPress}>
          {done.label}
        </Button>
        <Button
          variant="Quaternary"
          size="Large"
          leftComponent={<Icons.Add />}
          onPress={another.onPress}
        >
          {another.label}
        </Button>
      </WizardSimpleFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // From below, so that a picture that fills the stage lies behind the bubble.
  stage: {
    flex: 1,
    flexDirection: 'column-reverse',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 36,
    overflow: 'hidden',
  },
  bubble: { width: 220 },
  text: { textAlign: 'center' },
  footer: { gap: 8 },
});
