/*
 * Chooses a comment's colours from its variant and state and draws the name and the text with
 * them. One background serves both the box and `ReadMore`, so the two have to be changed together.
 * The name takes two lines at most, and the text is given six before it is cut.
 */
import type { Person } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { ReadMore } from '@/Interface/ReadMore';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

import type { CommentsVariant } from '../data';
import { layout } from './layout';

interface CommentBubbleProps {
  author: Person;
  variant: CommentsVariant;
  highlighted?: boolean;
  justAdded?: boolean;
  children: string;
}

/** The author's name over the text. Without a text there is no bubble, only the name. */
export function CommentBubble({
  author,
  variant,
  highlighted,
  justAdded,
  children,
}: CommentBubbleProps) {
  const colors = useTheme().comments.bubble[variant];
  const resting = highlighted ? colors.backgroundHighlighted : colors.background;
  // Fresh outranks highlighted: a comment that is both gets `backgroundFresh`.
  const backgroundColor = justAdded ? colors.backgroundFresh : resting;

  // An empty string counts as no text. The `!!` turns it into false, because React Native does not
  // allow a bare string inside a View.
  return (
    <View style={children ? [layout.shape, styles.bubble, { backgroundColor }] : styles.nameOnly}>
      <Typography variant="DescriptionBold" customColor={colors.foreground} numberOfLines={2}>
        {displayName(author)}
      </Typography>
      {!!children && (
        <ReadMore
          mode="Linkify"
          actionColor={justAdded || highlighted ? colors.foreground : undefined}
          variant="Description"
          numberOfLines={6}
          customColor={colors.foreground}
          backgroundColor={backgroundColor}
        >
          {children}
        </ReadMore>
      )}
    </View>
  );
}

/**
 * A name without a bubble keeps a height of at least 32, just above the 30 of the avatar beside
 * it.
 */
const styles = StyleSheet.create({
  bubble: { paddingHorizontal: 16, paddingVertical: 12 },
  nameOnly: { minHeight: 32, paddingTop: 3, justifyContent: 'center' },
});
