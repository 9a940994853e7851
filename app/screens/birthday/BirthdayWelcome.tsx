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
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { MainView, MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';

const POP = { duration: 400, easing: Easing.out(Easing.back(2.25)) };

export function BirthdayWelcome({ onTeam }: { onTeam: () => void }) {
  const size = useSharedValue(0.75);
  useMount(() => size.set(withDelay(300, withTiming(1, POP))));
  const popIn = useAnimatedStyle(() => ({
    opacity: size.get(),
    transform: [{ scale: size.get() }],
  }));

  return (
    <MainView>
      <MainViewList>
        <Animated.View style={[styles.content, popIn]}>
          <Illustration.BirthdayCake width={128} height={160} />
          <TalkBubble direction="Up" style={styles.bubble}>
            <Typography role="heading" variant="HeaderM" style={styles.title}>
              Tuvo is turning five!
            </Typography>
            <Paragraph>
              On 3 May 2021 we wrote the first line of this app, and what a ride it has been since!
              🚀
            </Paragraph>
            <Button
              variant="Quaternary"
              size="Small"
              rightComponent={<Icons.Users />}
              onPress={onTeam}
              style={styles.button}
            >
              Meet the team behind Tuvo
            </Button>
            <Paragraph>
              Five years of neighbours, volunteers and friends who help each other. Whether you have
              been here from the start or joined us last week: you make Tuvo what it is. ❤️ Thank
              you for your support!
            </Paragraph>
            <Paragraph>Here’s to many more adventures ahead! ✨</Paragraph>
            <Paragraph>{'Cheers,\nTuvo Dev Team'}</Paragraph>
          </TalkBubble>
        </Animated.View>
      </MainViewList>
      <Illustration.Confetti />
    </MainView>
  );
}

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
