/*
 * Events and week headings ask the same hook whether to be compact, so the two kinds of row change
 * together when the display style does.
 */
import { StyleSheet, View } from 'react-native';

import { useFeatures } from '@/core/store';
import { Typography } from '@/Interface/Typography';

import { CardEvent, type CardEventProps } from '../card/CardEvent';
import { eventsDisplayStyle } from '../slices';
import type { Week } from './weeks';

const useIsCompact = () => {
  const features = useFeatures();
  // The stored style alone isn't enough: without the feature, somebody who once chose 'Compact'
  // gets the usual rows. The selector is a hook and must stay to the left of `&&`, where it runs
  // on each render.
  return eventsDisplayStyle.useSelector() === 'Compact' && features.COMPACT_VIEW;
};

export const EventsListItem = (event: CardEventProps) => (
  <CardEvent {...event} compact={useIsCompact()} />
);

export function WeekHeading({ week, range }: Week) {
  const isCompact = useIsCompact();
  return (
    <View style={[styles.week, isCompact && styles.tight]}>
      <Typography
        role="heading"
        aria-level={2}
        variant={isCompact ? 'SmallDescriptionBold' : 'DescriptionBold'}
      >
        {week}
      </Typography>
      <Typography variant="SmallDescription" color="SecondaryGrey" style={styles.range}>
        {range}
      </Typography>
    </View>
  );
}

/**
 * `tight` is applied after `week` and so replaces its vertical padding, 16 and 12, with 8 and 8.
 * `range` may shrink, which lets a long range wrap instead of pushing the heading aside.
 */
const styles = StyleSheet.create({
  week: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 16,
    paddingBottom: 12,
  },
  tight: { paddingTop: 8, paddingBottom: 8 },
  range: { flexShrink: 1, textAlign: 'right' },
});
