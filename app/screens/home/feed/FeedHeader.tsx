/*
 * Stacks the sections above Home's rows and picks them by whether the person is new, whether magic
 * search is on and whether featured events follow. Statistics and shortcuts are for people who are
 * no longer new. Notifications are offered to everyone and decide for themselves whether to show.
 */
import { StyleSheet, View } from 'react-native';

import { useFeatures } from '@/core/store';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { Typography } from '@/Interface/Typography';
import { FeedShortcuts, GroupsSearchTrigger } from '@/screens/groups';
import { MagicSearchTrigger } from '@/screens/search';

import type { FeedCards } from '../cards';
import { FeedNotifications } from './FeedNotifications';
import { FeedStatistics } from './FeedStatistics';

interface FeedHeaderProps {
  cards: FeedCards;
  isNewUser: boolean;
  /**
   * Featured events open the list, so their label has to stay the last section here to stand right
   * over them.
   */
  hasFeatured: boolean;
  scrollToTop: () => void;
}

/** All that stands over the feed. Being no row, it keeps its folded sections when scrolled away. */
export function FeedHeader({ cards, isNewUser, hasFeatured, scrollToTop }: FeedHeaderProps) {
  // With magic search on, a new person gets its trigger in place of the welcome and its group
  // search.
  const { MAGIC_SEARCH } = useFeatures();

  return (
    <View style={styles.header}>
      {MAGIC_SEARCH && <MagicSearchTrigger scrollToTop={scrollToTop} />}
      <FeedNotifications cards={cards} />
      {!isNewUser && <FeedStatistics />}
      {!isNewUser && <FeedShortcuts cards={cards} />}
      {isNewUser && !MAGIC_SEARCH && <FeedNewUser />}
      {hasFeatured && <FeedFeaturedLabel />}
    </View>
  );
}

function FeedNewUser() {
  return (
    <View style={styles.welcome}>
      <Illustration.BigHugCloud width={240} height={160} style={styles.drawing} />
      <Typography variant="Description" color="SecondaryGrey" style={styles.words}>
        {__('home.feed.empty_state_welcome')}
      </Typography>
      <GroupsSearchTrigger newUser />
    </View>
  );
}

function FeedFeaturedLabel() {
  return (
    <View style={styles.featured}>
      <Icons.Featured />
      <Typography role="heading" aria-level={2} variant="HeaderS">
        {__('system.featured')}
      </Typography>
    </View>
  );
}

/**
 * The sections stand 12 apart. The negative margins tighten what follows: 12 - 4 leaves 8 under
 * the welcome when the label comes next, and 16 - 4 leaves 12 under the label.
 */
const styles = StyleSheet.create({
  header: { gap: 12, paddingTop: 6, paddingBottom: 16 },
  welcome: { gap: 8, marginBottom: -4 },
  drawing: { alignSelf: 'center' },
  words: { marginHorizontal: 32, textAlign: 'center' },
  featured: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginHorizontal: 24,
    marginBottom: -4,
  },
});
