/*
 * Stacks three layers that follow one scroll value: the band at the back, a transparent list over
 * it, and a bar of controls in front. The list opens with an empty space as high as the band, so
 * its content starts below the picture and slides over it. The sizes and scroll offsets come from
 * one band object, which keeps the layers in step.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { type ScrollValue, useIsScrolledPast, useScrollFade } from '@/Interface/Header';
import { outOfReach } from '@/Interface/Motion';
import { palette } from '@/Interface/Theme';
import { injectProps } from '@/utils';

import { useOwnScrollValue } from '../container';
import { CoverImageAction, type CoverImageActionProps } from '../cover/CoverImageAction';
import { coverListProps } from '../cover/MainViewCoverList';
import { MainView } from '../MainView';
import { MainViewFlatList, type MainViewFlatListProps } from '../MainViewFlatList';
import { useBand } from './band';
import {
  type BandProps,
  type BarProps,
  MainViewRichHeaderBackground,
  MainViewRichHeaderForeground,
} from './layers';

interface MainViewRichHeaderListProps<Row>
  extends Partial<MainViewFlatListProps<Row>>, BandProps, BarProps {
  avatar?: ReactNode;
  alignment?: 'center' | 'left';
  onEditImage?: () => void;
  editImageProcessing?: boolean;
}

const AVATAR = 80;
/**
 * With a size of 80, the avatar has 35 points over the band and 45 below it.
 */
const AVATAR_OVERLAP = 35;

/** A screen under a band with an avatar on its edge. Its children come before its rows. */
export function MainViewRichHeaderList<Row>({
  title,
  subtitle,
  titleOpacityOffset,
  avatar,
  alignment = 'center',
  coverImage,
  placeholderImage,
  editable,
  onEditImage,
  editImageProcessing,
  backAction,
  close,
  rightComponent,
  animatedValue: given,
  data,
  renderItem,
  style,
  children,
  ...props
}: MainViewRichHeaderListProps<Row>) {
  const animatedValue = useOwnScrollValue(given);
  // "PLACEHOLDER" is a non-empty string, so it also asks for the tall band. On a screen 400 wide
  // that is 225 points; otherwise it is 100 plus the inset.
  const band = useBand(!!(coverImage || placeholderImage || editable));

  // With a morphEnd of 125 the avatar fades between 65 and 85; at 75 its opacity is 0.5 and its
  // scale 0.9375. The lower limits of 5 and 1 keep the range rising when the band is short.
  const avatarGone = Math.max(band.morphEnd - 40, 5);
  const avatarExit = useAnimatedStyle(() => {
    const from = Math.max(avatarGone - 20, 1);
    const gone = interpolate(animatedValue.get(), [from, avatarGone], [0, 1], 'clamp');
    return { opacity: 1 - gone, transform: [{ scale: 1 - gone / 8 }] };
  });

  const header = (
    <>
      <View style={{ height: band.height }}>
        <FadingAction
          {...{ coverImage, editable, animatedValue }}
          goneAt={Math.max(band.morphEnd - 70, 21)}
          onPress={onEditImage}
          processing={editImageProcessing}
        />
      </View>
      {!!avatar && (
        <Animated.View
          style={[styles.avatar, alignment === 'center' && styles.centred, avatarExit]}
        >
          {injectProps(avatar, { size: AVATAR })}
        </Animated.View>
      )}
      {children}
    </>
  );

  // The caller's props come after skipHeader and the tint and may replace them, but the data, row
  // renderer and scroll value are set last. The list must be given the same scroll value as the
  // layers, or they would stand still.
  return (
    <MainView style={styles.frame}>
      <MainViewRichHeaderBackground
        {...{ animatedValue, band, coverImage, placeholderImage, editable }}
      />
      <MainViewRichHeaderForeground
        {...{ animatedValue, band, title, subtitle, titleOpacityOffset }}
        {...{ backAction, close, rightComponent }}
      />
      <MainViewFlatList
        skipHeader
        refreshControlTint={coverImage ? palette.White : undefined}
        {...props}
        {...{ data, renderItem, animatedValue }}
        style={[coverListProps.style, style]}
        ListHeaderComponent={header}
      />
    </MainView>
  );
}

/** Fades before it meets the bar's controls, and then takes no press. */
function FadingAction({
  animatedValue,
  goneAt,
  ...props
}: CoverImageActionProps & { animatedValue: ScrollValue; goneAt: number }) {
  const fade = useScrollFade(animatedValue, goneAt, goneAt - 20);
  // Opacity alone would leave an invisible button that still takes presses. Crossing the offset
  // redraws this small component and not the whole screen, which is why it is kept apart.
  const isGone = useIsScrolledPast(animatedValue, goneAt);
  return (
    <CoverImageAction
      {...props}
      {...outOfReach(isGone)}
      style={[fade, isGone && styles.untouchable]}
    />
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  avatar: {
    alignSelf: 'flex-start',
    marginTop: -AVATAR_OVERLAP,
    marginHorizontal: 16,
    pointerEvents: 'none',
  },
  centred: { alignSelf: 'center' },
  untouchable: { pointerEvents: 'none' },
});
