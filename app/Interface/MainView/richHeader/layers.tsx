/*
 * Draws the two layers around a scrolling list: a band that drifts and fades behind it, and a bar
 * in front that turns from loose controls into a compact header. Both read the same scroll value
 * and change between the band's morphStart and morphEnd. Opacity follows the scroll continuously,
 * while touch, the status bar and the circle icons switch at single offsets.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { __ } from '@/i18n';
import {
  LightStatusBar,
  type ScrollValue,
  StackHeaderAction,
  StackHeaderBackButton,
  StackHeaderTitle,
  useIsScrolledPast,
  useScrollFade,
} from '@/Interface/Header';
import { ImageWithPreloader } from '@/Interface/Image';
import { outOfReach } from '@/Interface/Motion';
import { useTheme } from '@/Interface/Theme';
import { Navigate } from '@/navigation';
import { getDisplayName, injectProps, prepareCloudinaryURI } from '@/utils';

import type { CoverValue } from '../cover/CoverImageAction';
import { filling, useParallax } from '../cover/CoverPicture';
import type { Band } from './band';

interface LayerProps {
  animatedValue: ScrollValue;
  band: Band;
}

export interface BandProps {
  coverImage?: CoverValue;
  placeholderImage?: ReactNode;
  /** Offers to add or change the photo. */
  editable?: boolean;
}

const black = (opacity: number) => `rgba(0,0,0,${opacity})`;
const topShade = [black(0.65), black(0.45), black(0.25), black(0.1), black(0)] as const;

/** The band behind the list. */
export function MainViewRichHeaderBackground({
  animatedValue,
  band,
  coverImage,
  placeholderImage,
  editable,
}: LayerProps & BandProps) {
  // This animates only the transform and the fade only the opacity, so the two styles can sit on
  // one view without overwriting each other.
  const parallax = useParallax(animatedValue, band.height);
  const fade = useScrollFade(animatedValue, band.morphEnd, band.morphStart);
  // The light status bar goes 20 points before the photo has faded out, and is asked for only over
  // a photo.
  const isGone = useIsScrolledPast(animatedValue, band.morphEnd - 20);
  // Without a usable address the band falls back to the placeholder image.
  const photo = coverImage !== 'PLACEHOLDER' && coverImage?.secure_url ? coverImage : undefined;
  // Three clear stops stand in when there is no button to set off. The gradient spreads its eight
  // stops evenly, so dropping them would stretch the top shade over the whole band instead of
  // ending it at 4/7 of the height.
  const footShade = (editable ? [0.15, 0.25, 0.45] : [0, 0, 0]).map(black);

  return (
    <Animated.View style={[styles.top, styles.band, { height: band.height }, parallax, fade]}>
      {photo ? (
        <>
          {!isGone && <LightStatusBar />}
          <ImageWithPreloader
            source={{ uri: prepareCloudinaryURI(photo) }}
            style={StyleSheet.absoluteFill}
          />
          <LinearGradient colors={[...topShade, ...footShade]} style={StyleSheet.absoluteFill} />
        </>
      ) : (
        injectProps(placeholderImage, filling)
      )}
    </Animated.View>
  );
}

export interface BarProps {
  title?: string;
  subtitle?: string;
  /** Lets the title come in that many points later. */
  titleOpacityOffset?: number;
  /**
   * Without it, leaving goes back in the navigation.
   */
  backAction?: () => void;
  /** A cross, and then "Close", in place of the back arrow. */
  close?: boolean;
  /** Circle icons among these lose their circles in the compact bar. */
  rightComponent?: ReactNode;
}

/** The controls on the band, and the compact bar that takes their place as the list scrolls. */
export function MainViewRichHeaderForeground({
  animatedValue,
  band: { inset, barHeight, morphStart, morphEnd },
  title,
  subtitle,
  titleOpacityOffset: later = 0,
  backAction = () => void Navigate.back(),
  close,
  rightComponent,
}: LayerProps & BarProps) {
  const { main, stackHeader } = useTheme();
  // The ground comes in within a single point, just after the band has faded out, so it does not
  // cover the picture during the change.
  const groundFade = useScrollFade(animatedValue, morphEnd, morphEnd + 1);
  // With a morphStart of 25, a morphEnd of 125 and an offset of 30, the title appears between 55
  // and 155.
  const titleFade = useScrollFade(animatedValue, morphStart + later, morphEnd + later);
  const circleFade = useScrollFade(animatedValue, morphEnd, morphStart);
  const compactFade = useScrollFade(animatedValue, morphStart, morphEnd);
  // Two leave buttons lie on the same spot and cross-fade. At the midpoint, 75 for offsets of 25
  // and 125, presses pass from one to the other, so just one of them takes them at a time. From
  // there on the ground also stops presses from reaching rows under the bar.
  const isCompact = useIsScrolledPast(animatedValue, (morphStart + morphEnd) / 2);

  // Starts below the inset, which is part of the bar's height, so the controls are centred in what
  // remains.
  const row = [styles.row, { top: inset }];
  const ground = [stackHeader.elevation, { backgroundColor: main.backgroundColor }];
  // Drops the press event, so that backAction is called without arguments.
  const leave = () => backAction();

  // Circle icons are recognised by "CircleIcon" in their display name, so renaming such a
  // component would leave its circle in the compact bar.
  return (
    <View style={[styles.top, styles.bar, { height: barHeight }]}>
      <Animated.View
        style={[StyleSheet.absoluteFill, ground, groundFade, !isCompact && styles.untouchable]}
      />
      <Animated.View style={[row, styles.title, styles.untouchable, titleFade]}>
        <StackHeaderTitle {...{ title, subtitle }} />
      </Animated.View>
      <Animated.View
        {...outOfReach(isCompact)}
        style={[row, styles.left, circleFade, isCompact && styles.untouchable]}
      >
        <StackHeaderBackButton variant="Large" icon={close ? 'Close' : 'Default'} onPress={leave} />
      </Animated.View>
      <Animated.View
        {...outOfReach(!isCompact)}
        style={[row, styles.left, compactFade, !isCompact && styles.untouchable]}
      >
        {close ? (
          <StackHeaderAction onPress={leave}>{__('system.close')}</StackHeaderAction>
        ) : (
          <StackHeaderBackButton onPress={leave} />
        )}
      </Animated.View>
      <View style={[row, styles.right]}>
        {Children.map(rightComponent, (child) =>
          isCompact && getDisplayName(child).includes('CircleIcon')
            ? injectProps(child, { backgroundOpacity: 0 })
            : child,
        )}
      </View>
    </View>
  );
}

/**
 * With box-none the bar itself takes no touches, so the list can be dragged through the gaps
 * between its controls.
 */
const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
  band: { overflow: 'hidden' },
  bar: { zIndex: 2, pointerEvents: 'box-none' },
  row: { position: 'absolute', bottom: 0, alignItems: 'center', justifyContent: 'center' },
  title: { left: 64, right: 64 },
  left: { left: 16 },
  right: { right: 16, flexDirection: 'row', gap: 8 },
  untouchable: { pointerEvents: 'none' },
});
