/*
 * Shows the staff as a row of snapping cards over a wide cover. The list and the cover share
 * `scrollX`: the cover's position is worked out from it, without rendering again for each step of
 * a scroll. The measured height of the list's area sets the height of every card, and through it
 * the size of the portraits.
 */
import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';

import { useDimensions, useLayout, useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { CoverImage, Tuvo } from '@/Interface/Illustrations';
import { MainView } from '@/Interface/MainView';
import { SnapList } from '@/Interface/SnapList';
import { Surface } from '@/Interface/Surface';
import { palette } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { AvatarFigure } from '@/screens/avatarStudio';

import { staff, type StaffMember } from './staff';

/** The cover's width for its height. */
const COVER_RATIO = 920 / 380;
/**
 * Below 1, so that a neighbour can peep in: in a window 400 wide a card takes 338.
 */
const CARD_SHARE = 0.845;
/**
 * An upper limit; on a low card the height decides instead.
 */
const PORTRAIT_SHARE = 0.685;

/** Cards over a cover that slides along more slowly than they do. */
export function BirthdayTeam() {
  const { width, height } = useDimensions();
  const { bottom } = useSafeAreaInsets();
  const area = useLayout();
  const cardWidth = width * CARD_SHARE;
  // The cover fills the height, so it is usually far wider than a phone: 800 high gives about
  // 1937.
  const coverWidth = height * COVER_RATIO;

  const scrollX = useSharedValue(0);
  // The stretch of scrolling over which the cover moves. Five cards of 338 would give 4 * 338 - 32
  // = 1320.
  const way = (staff.length - 1) * cardWidth - 32;
  // Only the part beyond the window can slide in. With 1937 in a window of 400 the shift is about
  // 1229; the fifth held back keeps the right edge out of sight. A window wider than the cover
  // gives 0, and the cover rests.
  const shift = Math.max(0, coverWidth - width) * 0.8;
  // Clamping stops the cover at both ends, so pulling the list past its first card does not bare
  // the cover's left edge.
  const slide = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(scrollX.get(), [0, way], [0, -shift], Extrapolation.CLAMP) },
    ],
  }));

  // The cover comes first and is positioned absolutely, so the cards and the footer are painted
  // over it.
  return (
    <MainView style={styles.screen}>
      <Animated.View style={[styles.cover, slide]}>
        <CoverImage
          pattern={6}
          text="second"
          mode="ultra-wide"
          width={coverWidth}
          height={height}
        />
      </Animated.View>
      <View style={styles.cards} onLayout={area.onLayout}>
        <SnapList
          data={staff}
          keyExtractor={({ key }) => key}
          pageWidth={cardWidth}
          scrollX={scrollX}
          renderPage={(member) => (
            <TeamMemberCard member={member} width={cardWidth} height={area.height} />
          )}
        />
      </View>
      <View style={[styles.footer, { marginBottom: bottom + 8 }]}>
        <Tuvo width={84} backgroundColor={palette.White} />
        <Typography customColor={palette.AlmostBlack}>, 2026</Typography>
      </View>
    </MainView>
  );
}

interface TeamMemberCardProps {
  member: StaffMember;
  width: number;
  height: number;
}

/**
 * The key also picks the texts: each member needs a `role` and an `about` under `birthday.team` in
 * the translations.
 */
function TeamMemberCard({ member, width, height }: TeamMemberCardProps) {
  const { key, name, look } = member;
  const above = 0.425 * height;
  // A card of 338 by 600 has 255 above the text. The width would allow 231, but 255 - 36 = 219
  // wins, which leaves the padding of 24 below and 12 above. A height of 0 would give -36, hence
  // the lower limit.
  const size = Math.max(0, Math.min(width * PORTRAIT_SHARE, above - 36));
  // The boundary sits around the figure alone, so while that suspends the name and texts stay on
  // screen.
  return (
    <View style={[styles.card, { height }]}>
      <View style={[styles.above, { height: above }]}>
        <View style={[styles.portrait, { borderRadius: size / 2 }]}>
          <Suspense>
            <AvatarFigure look={look} size={size} />
          </Suspense>
        </View>
      </View>
      <Surface variant="Elevated" style={styles.text}>
        <Typography role="heading" aria-level={2} variant="HeaderL">
          {name}
        </Typography>
        <Typography variant="Small" color="Error">
          {__(`birthday.team.${key}.role`)}
        </Typography>
        <Typography variant="Paragraph" color="SecondaryGrey" style={styles.description}>
          {__(`birthday.team.${key}.about`)}
        </Typography>
      </Surface>
    </View>
  );
}

/**
 * `screen` cuts off the cover, which reaches beyond the window, and `cover` lets touches through.
 */
const styles = StyleSheet.create({
  screen: { overflow: 'hidden' },
  cover: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  cards: { flex: 1 },
  card: { overflow: 'hidden' },
  above: { alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 24 },
  portrait: { overflow: 'hidden' },
  text: { flex: 1, marginHorizontal: 8, marginBottom: 16, padding: 16 },
  description: { marginTop: 8 },
  // The cover behind it is dark in places.
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    height: 40,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: palette.White,
  },
});
