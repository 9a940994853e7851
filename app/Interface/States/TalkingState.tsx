import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDimensions } from '@/hooks';
import { TalkBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { TextOrContent, Typography } from '@/Interface/Typography';

interface TalkingStateProps {
  title?: string;
  /** Who speaks: a cat, unless the list has somebody of its own. */
  drawing?: ReactNode;
  children: ReactNode;
}

/** An empty list says why, in a speech bubble. */
export const TalkingState = ({ title, drawing = <Cat />, children }: TalkingStateProps) => (
  <View style={styles.state}>
    <TalkBubble style={styles.bubble}>
      {!!title && (
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {title}
        </Typography>
      )}
      <TextOrContent>{children}</TextOrContent>
    </TalkBubble>
    {drawing}
  </View>
);

/** Small on a low screen, where it would stand half behind the foot. */
function Cat() {
  const isLow = useDimensions().height < 700;
  return <Illustration.Cat width={isLow ? 96 : 180} height={isLow ? 71 : 133} />;
}

const styles = StyleSheet.create({
  state: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  bubble: { maxWidth: 254 },
});
