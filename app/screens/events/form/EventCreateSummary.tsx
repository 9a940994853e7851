import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration, Picture } from '@/Interface/Illustrations';
import { SplashScreen } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { WizardSimpleFooter } from '@/Interface/Wizard';
import { Navigate } from '@/navigation';

import { cheeringCrowd } from './cheeringCrowd';

const swell = { duration: 1150, easing: Easing.elastic(2) };

/** Celebrates a new event, and leads to it or to the next one. */
export function EventCreateSummary({ eventId }: { eventId: string }) {
  useTrackingWhenFocused(() => Tracking.NewEventViewed({ step: 'NewEventSuccess' }));

  const scale = useSharedValue(1);
  useEffect(() => scale.set(withTiming(1.015, swell)), [scale]);
  const swelling = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  function goToEvent() {
    SplashScreen.close();
    Tracking.NewEventViewed({ step: 'ViewNewEvent' });
    void Navigate.to('Event', { _id: eventId });
  }
  function createAnother() {
    SplashScreen.close();
    Tracking.NewEventViewed({ step: 'CreateMoreEvent' });
    void Navigate.to('EventCreate');
  }

  return (
    <View style={styles.page}>
      <View style={styles.stage}>
        <Animated.View style={[styles.crowd, swelling]}>
          <Picture
            drawing={cheeringCrowd}
            width="100%"
            height="100%"
            preserveAspectRatio="xMidYMid slice"
          />
        </Animated.View>
        <Animated.View entering={FadeIn.delay(400)}>
          <TalkBubble style={styles.bubble}>
            <Typography style={styles.text}>{__('events.create_wizard.summary.body')}</Typography>
          </TalkBubble>
        </Animated.View>
        <Illustration.Confetti />
      </View>
      <WizardSimpleFooter style={styles.footer}>
        <Button variant="Primary" size="Large" onPress={goToEvent}>
          {__('system.go_to_event')}
        </Button>
        <Button
          variant="Quaternary"
          size="Large"
          leftComponent={<Icons.Add />}
          onPress={createAnother}
        >
          {__('system.create_another_event')}
        </Button>
      </WizardSimpleFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  crowd: { position: 'absolute', inset: 0 },
  bubble: { width: 220 },
  text: { textAlign: 'center' },
  footer: { gap: 8 },
});
