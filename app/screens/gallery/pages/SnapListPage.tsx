/*
 * Shows `SnapList` in two uses. The first list pages through people's cards and shares its scroll
 * position with a progress line through `scrollX`. The second pages through week offsets, reports
 * the page it has settled on into React state, and is sent back to the current week through a ref.
 * Page numbers are positions in the data, so the week list converts between position and offset.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { useDimensions } from '@/hooks';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { SnapList, type SnapListHandle } from '@/Interface/SnapList';
import { Surface } from '@/Interface/Surface';
import { palette } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { Section } from '../kit';
import { people } from '../samples';

/**
 * Serves both as the page width of the cards and as the distance per card in the progress line, so
 * the two cannot drift apart.
 */
const CARD = 240;
const THIS_WEEK = 200;
/**
 * Holds 401 offsets from -200 to 200. Position 200 holds 0, so a page number is the offset plus
 * `THIS_WEEK`: next week is page 201.
 */
const weeks = Array.from({ length: 2 * THIS_WEEK + 1 }, (_, index) => index - THIS_WEEK);

export function SnapListPage() {
  const pageWidth = useDimensions().width - 32;
  const scrollX = useSharedValue(0);
  // The full way is one card width for each person after the first. With four people that is 3 *
  // 240 = 720, so a scroll of 360 gives a line of 50%. At least two people are needed, since a
  // single one makes the divisor 0.
  const track = useAnimatedStyle(() => ({
    width: `${(scrollX.get() / (CARD * (people.length - 1))) * 100}%`,
  }));
  const pager = useRef<SnapListHandle>(null);
  // Holds an offset, not a page number. It starts at 0 to agree with `initialPage`, and `onSettle`
  // looks the offset up in `weeks`, falling back to 0 for a page outside the array.
  const [week, setWeek] = useState(0);

  return (
    <>
      <Section title="Cards" note="Each rests in the middle, and the line follows the way." bleed>
        <SnapList
          data={people}
          keyExtractor={({ _id }) => _id}
          pageWidth={CARD}
          scrollX={scrollX}
          renderPage={(person) => (
            <Surface variant="Elevated" style={styles.card}>
              <Avatar user={person} size={72} />
              <Typography variant="HeaderS">{person.firstname}</Typography>
            </Surface>
          )}
        />
        <Animated.View style={[styles.track, { backgroundColor: palette.ActionBlue }, track]} />
      </Section>
      <Section title="Pages">
        <SnapList
          ref={pager}
          data={weeks}
          keyExtractor={(offset) => offset}
          pageWidth={pageWidth}
          initialPage={THIS_WEEK}
          onSettle={(page) => setWeek(weeks[page] ?? 0)}
          renderPage={(offset) => (
            <Surface variant="HighElevated" style={styles.page}>
              <Typography variant="HeaderS">{`Week ${offset}`}</Typography>
            </Surface>
          )}
        />
        <View style={styles.foot}>
          <Typography role="status">{`Settled on week ${week}`}</Typography>
          <Button size="Small" onPress={() => pager.current?.scrollToPage(THIS_WEEK)}>
            Today
          </Button>
        </View>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, margin: 8, padding: 24 },
  track: { height: 3, borderRadius: 2 },
  page: {
    height: 76,
    marginHorizontal: 4,
    marginBottom: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
