/*
 * Draws the message for an empty list of requests: a speech bubble with a heading and a text, and
 * a drawing below it. It holds no state and leaves it to the caller to decide when the list counts
 * as empty.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TalkBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { Typography } from '@/Interface/Typography';

interface RequestsEmptyStateProps {
  title: string;
  /**
   * A plain string, as it is set inside a text element. Anything else, such as a button, belongs
   * in `footer`, which stands outside that text.
   */
  children: string;
  footer?: ReactNode;
  /** A cat at rest, rather than somebody on their way. */
  cat?: boolean;
}

/** Stands in a list of help requests while it is empty. */
export function RequestsEmptyState({ title, children, footer, cat }: RequestsEmptyStateProps) {
  return (
    <View style={styles.block}>
      <TalkBubble style={styles.bubble}>
        <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.centred}>
          {title}
        </Typography>
        <Typography style={styles.centred}>{children}</Typography>
        {footer}
      </TalkBubble>
      {cat ? (
        <Illustration.Cat width={180} height={133} />
      ) : (
        <Illustration.Walking width={180} height={216} />
      )}
    </View>
  );
}

/**
 * `flexGrow` lets the block fill the free height of its container, so that it can centre its
 * content.
 */
const styles = StyleSheet.create({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
  bubble: { maxWidth: '80%' },
  centred: { textAlign: 'center' },
});
