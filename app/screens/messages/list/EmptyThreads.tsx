import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { Typography } from '@/Interface/Typography';

const drawings = {
  Threads: Illustration.LetterReader,
  Unread: Illustration.HeldFigure,
  Archive: Illustration.PramWalk,
} as const;

interface EmptyThreadsProps {
  variant: keyof typeof drawings;
  title: string;
  body: string;
}

/** A list without conversations says why, in a speech bubble. */
export function EmptyThreads({ variant, title, body }: EmptyThreadsProps) {
  const Drawing = drawings[variant];
  return (
    <View style={styles.state}>
      <TalkBubble style={styles.bubble}>
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {title}
        </Typography>
        <Typography>{body}</Typography>
      </TalkBubble>
      <Drawing width={220} height={220} />
    </View>
  );
}

/** A search without a match. It says what can be searched for. */
export const NoThreadFound = ({ keyword }: { keyword: string }) => (
  <View style={styles.state}>
    <TalkBubble style={styles.bubble}>
      <Typography>{__('messages.threads.not_found.body', { value: keyword })}</Typography>
    </TalkBubble>
    <Illustration.Cat width={180} height={133} />
  </View>
);

const styles = StyleSheet.create({
  state: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  bubble: { maxWidth: 254 },
});
