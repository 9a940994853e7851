/*
 * Shows one block of licence text. Without a body, the head stands alone as a plain heading. With
 * one, the head folds after 16 lines and the body, set on a shadowed card, after 32. The card's
 * colour comes from the theme and is used again to fade out the cut text.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Platform, View } from 'react-native';

import { __ } from '@/i18n';
import { ReadMore } from '@/Interface/ReadMore';
import { ShadowView } from '@/Interface/Surface';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { withAlpha } from '@/utils';

interface LicenseRowProps {
  head: string;
  /** Only the introduction has none. */
  body?: string;
}

const MARGIN = 16;

/** One licence text, under the names of the packages that share it. */
export function LicenseRow({ head, body }: LicenseRowProps) {
  const styles = useStyles(themed);
  const { backgroundColor } = useTheme().card;

  // An empty body counts as none too, so no empty card appears under the head.
  if (!body) {
    return (
      <Typography variant="HeaderS" style={styles.row}>
        {head.trim()}
      </Typography>
    );
  }

  // The gradient runs from the card's colour at zero alpha to the same colour in full, so the last
  // visible lines melt into the card.
  const readMore = (
    <View style={styles.more}>
      <LinearGradient
        colors={[withAlpha(backgroundColor, 0), backgroundColor]}
        style={styles.fade}
      />
      <Typography variant="HeaderSLight" color="ActionBlue">
        {__('system.read_more_long')}
      </Typography>
    </View>
  );

  return (
    <View style={styles.row}>
      <ReadMore variant="HeaderSLight" numberOfLines={16}>
        {head}
      </ReadMore>
      <ShadowView strength={1} style={styles.card}>
        <ReadMore
          variant="Mini"
          numberOfLines={32}
          backgroundColor={backgroundColor}
          customReadMore={readMore}
          style={styles.text}
        >
          {body.trim()}
        </ReadMore>
      </ShadowView>
    </View>
  );
}

/**
 * The read-more width takes off the row's margin and the text's padding on both sides: a 390 wide
 * window leaves 390 - 4 * 16 = 326.
 */
const themed = createStyles(({ theme, dimensions }) => ({
  row: { gap: 12, margin: MARGIN },
  card: { borderRadius: 12, backgroundColor: theme.card.backgroundColor },
  text: {
    padding: MARGIN,
    overflow: 'hidden',
    fontFamily: Platform.OS === 'ios' ? 'Courier' : 'monospace',
  },
  more: { width: dimensions.width - 4 * MARGIN, alignItems: 'center' },
  fade: { position: 'absolute', top: -96, left: 0, right: 0, height: 96, pointerEvents: 'none' },
}));
