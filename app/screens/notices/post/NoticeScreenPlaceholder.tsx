/*
 * Draws grey shapes for the avatar, the name and the text while a post loads. Side padding and
 * header margin match those of the real body, so little moves when the post fades in.
 */
import { View } from 'react-native';

import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { createStyles, useStyles } from '@/Interface/Theme';
import { accessibilityScale } from '@/utils';

/**
 * The last line, at index 7, is shorter, like the end of a paragraph.
 */
const LINES = 8;

export function NoticeScreenPlaceholder() {
  const styles = useStyles(themed);
  return (
    <View style={styles.screen}>
      <PlaceholderContainer grey>
        <View style={styles.header}>
          <Placeholder style={styles.avatar} />
          <Placeholder style={styles.name} />
        </View>
        {Array.from({ length: LINES }, (_, line) => (
          <Placeholder key={line} style={[styles.line, line === LINES - 1 && styles.lastLine]} />
        ))}
      </PlaceholderContainer>
    </View>
  );
}

/**
 * Before scaling, a line takes 19 plus twice 2.5, so 24 points; height and margin are scaled alike
 * to keep that proportion.
 */
const themed = createStyles(({ theme }) => ({
  screen: { flex: 1, paddingHorizontal: 16, backgroundColor: theme.main.alternateBackgroundColor },
  header: { flexDirection: 'row', alignItems: 'center', gap: 14, marginVertical: 10 },
  avatar: { width: 40, height: 40, borderRadius: 20 },
  name: { width: '50%', height: 20 },
  line: { height: accessibilityScale(19), marginVertical: accessibilityScale(2.5) },
  lastLine: { width: '70%' },
}));
