/*
 * Centres a speech bubble with a heading and one plain text above a drawing; nothing here looks at
 * the list, so the caller decides when it stands there.
 */
import { StyleSheet, View } from 'react-native';

import { TalkBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { Typography } from '@/Interface/Typography';

/** Stands in a list of things to read while that is empty. */
export function NothingToRead({ title, children }: { title: string; children: string }) {
  return (
    <View style={styles.block}>
      <TalkBubble variant="LargeShadow">
        <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.centred}>
          {title}
        </Typography>
        <Typography style={styles.centred}>{children}</Typography>
      </TalkBubble>
      <Illustration.Reading />
    </View>
  );
}

/**
 * flexGrow lets the block fill spare height, so its centring shows, yet keep its own height when a
 * long text needs more.
 */
const styles = StyleSheet.create({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 32 },
  centred: { textAlign: 'center' },
});
