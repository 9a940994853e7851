/*
 * Closes a feed with an illustration, a heading, a short text and a button back to the top. The
 * caller passes `stats` keyed by kind; `FeedListFooter` keeps the kinds whose `hasMore` is set,
 * and that selection decides both the wording and whether the row of buttons appears. A
 * `ContentButton` shows its title and the count left out, and a press goes through `useOpenList`
 * to the list of that kind.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface, type SurfaceVariant } from '@/Interface/Surface';
import { palette } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { withAlpha } from '@/utils';

import { type FeedKind, feedKinds, useOpenList } from './kinds';

/** How much of each kind there is, and how much of it the feed leaves out. */
export type FeedStats = Record<
  FeedKind,
  { total: number; inFeed: number; more: number; hasMore: boolean }
>;

interface FeedListFooterProps {
  /**
   * While this is absent, the footer reads as if nothing were left out and has no kind buttons.
   */
  stats?: FeedStats;
  scrollToTop: () => void;
}

/**
 * The keys have to cover each `FeedKind`, because `surfaces[kind]` is read for whichever kinds
 * have more.
 */
const surfaces = { requests: 'ActionBlueTint', events: 'Salmon', notices: 'FreshMint' } as const;

/** The end of a feed. With `stats` it leads to the lists that hold more. */
export function FeedListFooter({ stats, scrollToTop }: FeedListFooterProps) {
  const openList = useOpenList();
  // Filtering `feedKinds` rather than the keys of `stats` keeps the buttons in the shared order:
  // with more notices and requests, requests still come first. `hasMore` alone decides, not the
  // number in `more`.
  const withMore = feedKinds.filter(({ kind }) => stats?.[kind].hasMore);

  // `stats` is tested again beside the length so that `stats[kind]` can be read inside the map;
  // the length alone does not tell the type checker that it is there.
  return (
    <View style={styles.footer}>
      <Illustration.HighFiveCircle width={96} height={96} />
      <Typography role="heading" aria-level={2} variant="HeaderM" style={styles.title}>
        {__('home.feed.footer.title')}
      </Typography>
      <Typography variant="Description" color="SecondaryGrey" style={styles.description}>
        {withMore.length > 0
          ? __('home.feed.footer.description_with_content')
          : __('home.feed.footer.description_without_content')}
      </Typography>
      {stats && withMore.length > 0 && (
        <View style={styles.buttons}>
          {withMore.map(({ kind, title }) => (
            <ContentButton
              key={kind}
              variant={surfaces[kind]}
              title={__(title)}
              more={stats[kind].more}
              onPress={() => openList(kind)}
            />
          ))}
        </View>
      )}
      <Button
        variant="Quaternary"
        leftComponent={<Icons.Arrow direction="Up" />}
        onPress={scrollToTop}
        style={styles.toTop}
      >
        {__('system.back_to_top')}
      </Button>
    </View>
  );
}

interface ContentButtonProps {
  variant: SurfaceVariant;
  title: string;
  more: number;
  onPress: () => void;
}

/**
 * `more` is printed behind a plus sign, so 4 reads as "+4". The title keeps to one line.
 */
function ContentButton({ variant, title, more, onPress }: ContentButtonProps) {
  return (
    <TouchablePush onPress={onPress} style={styles.button}>
      <Surface variant={variant} style={styles.surface}>
        <Typography variant="SmallDescriptionBold" numberOfLines={1}>
          {title}
        </Typography>
        <View style={styles.pill}>
          <Typography variant="SmallDescriptionBold">+{more}</Typography>
        </View>
      </Surface>
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', padding: 16 },
  title: { marginTop: 16, textAlign: 'center' },
  description: { marginTop: 8, marginHorizontal: 16, textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginTop: 8 },
  button: { margin: 4, borderRadius: 12 },
  surface: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 36,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  pill: {
    minWidth: 20,
    minHeight: 20,
    marginRight: -2,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: withAlpha(palette.White, 0.35),
  },
  toTop: { marginTop: 24 },
});
