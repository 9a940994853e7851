/*
 * Draws a heading and a text in a talk bubble, with an illustration below it, centred in the space
 * the block is given.
 */
import { StyleSheet, View } from 'react-native';

import { TalkBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { Typography } from '@/Interface/Typography';

export function NoticesEmptyState({ title, children }: { title: string; children: string }) {
  return (
    <View style={styles.block}>
      <TalkBubble style={styles.bubble}>
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {title}
        </Typography>
        <Typography>{children}</Typography>
      </TalkBubble>
      <Illustration.Reading width="60%" height={240} />
    </View>
  );
}

/**
 * flexGrow lets the block fill a taller parent, without which there would be no spare height to
 * centre in.
 */
const styles = StyleSheet.create({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 16 },
  bubble: { maxWidth: '85%' },
});
