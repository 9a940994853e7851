/*
 * Fills the place of the list while a search runs, showing the prompt and a button to call the
 * search off. It keeps no state: prompt and cancelling come from the parent, and the emojis change
 * by the carousel's own timers.
 */
import { View } from 'react-native';

import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { useMainViewInsets } from '@/Interface/MainView';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { EmojiCarousel } from './EmojiCarousel';

interface MagicSearchLoadingProps {
  prompt: string;
  onCancelSearch: () => void;
}

export function MagicSearchLoading({ prompt, onCancelSearch }: MagicSearchLoadingProps) {
  // The bottom inset comes from a hook, so it is passed to the themed styles as an argument; the
  // top one they get from createStyles.
  const styles = useStyles(themed, { bottom: useMainViewInsets().bottomContentInset });

  return (
    <View role="status" style={styles.layer}>
      <EmojiCarousel />
      <Typography variant="HeaderL" style={styles.centred}>
        {__('home.magic_search.loading.title')}
      </Typography>
      <TalkBubble direction="Up" style={styles.bubble}>
        {/* However long the prompt, the button has to stay on the screen. */}
        <Typography variant="LargeDescriptionBold" numberOfLines={4} style={styles.centred}>
          {prompt}
        </Typography>
      </TalkBubble>
      <Typography variant="Description" color="SecondaryGrey" style={styles.centred}>
        {__('home.magic_search.loading.description')}
      </Typography>
      <Button size="Small" onPress={onCancelSearch}>
        {__('home.magic_search.cancel_request')}
      </Button>
    </View>
  );
}

/**
 * The insets are padding and not margin, so the background runs to the edges while the content is
 * centred between them. The bubble's maxWidth keeps a long prompt within the side padding.
 */
const themed = createStyles(({ theme, insets }, { bottom }: { bottom: number }) => ({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingTop: insets.top,
    paddingBottom: bottom,
    paddingHorizontal: 32,
    backgroundColor: theme.main.backgroundColor,
  },
  bubble: { maxWidth: '100%' },
  centred: { textAlign: 'center' },
}));
