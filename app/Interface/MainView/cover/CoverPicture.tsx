import type { UploadedImage } from '@protocol';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type DerivedValue, useAnimatedStyle } from 'react-native-reanimated';

import { useDimensions, useSafeAreaInsets } from '@/hooks';
import { type ScrollValue, STACK_HEADER_HEIGHT } from '@/Interface/Header';
import { ImageWithPreloader } from '@/Interface/Image';
import { useTheme } from '@/Interface/Theme';
import { injectProps, scaleCloudinaryURI } from '@/utils';

export interface CoverSource {
  /** The uploaded picture. Only its frame is shown, if it has one. */
  coverImage?: Partial<UploadedImage> | null;
  /** A generated cover, drawn when there is no photo. */
  placeholderImage?: ReactNode;
}

interface CoverPictureProps extends CoverSource {
  height: number;
  scroll: ScrollValue;
  solidity: DerivedValue<number>;
}

/** Keeps the header's white controls legible on any picture, and ends soon below them. */
const shade = [
  'rgba(0,0,0,0.75)',
  'rgba(0,0,0,0.5)',
  'rgba(0,0,0,0.25)',
  'rgba(0,0,0,0.1)',
  'rgba(0,0,0,0)',
] as const;

export const filling = { width: '100%', height: '100%', preserveAspectRatio: 'xMidYMid slice' };

/** A band follows the page at half speed, and grows when the page is pulled down. */
export function useParallax(scroll: ScrollValue, height: number) {
  return useAnimatedStyle(() => ({
    transform: [
      { translateY: -scroll.get() / 2 },
      { scale: 1 + Math.max(0, -scroll.get()) / height },
    ],
  }));
}

/** The band behind the content. */
export function CoverPicture({
  coverImage,
  placeholderImage,
  height,
  scroll,
  solidity,
}: CoverPictureProps) {
  const { stackHeader } = useTheme();
  const { width } = useDimensions();
  const { top } = useSafeAreaInsets();
  const uri = coverImage?.secure_url;

  const parallax = useParallax(scroll, height);
  const fade = useAnimatedStyle(() => ({ opacity: 1 - solidity.get() }));

  return (
    <Animated.View style={[styles.top, fade]}>
      <Animated.View
        style={[
          styles.top,
          styles.band,
          { height, backgroundColor: stackHeader.borderColor },
          parallax,
        ]}
      >
        {uri ? (
          <ImageWithPreloader
            source={{ uri: scaleCloudinaryURI({ uri, width, height, meta: coverImage }) }}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <View style={styles.enlarged}>{injectProps(placeholderImage, filling)}</View>
        )}
      </Animated.View>
      {/* Like the controls, it stays where it is when the picture moves. */}
      <LinearGradient
        colors={shade}
        style={[styles.top, { height: 2 * (top + STACK_HEADER_HEIGHT) }]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
  band: { overflow: 'hidden' },
  enlarged: { position: 'absolute', top: '-20%', left: '-20%', width: '140%', height: '140%' },
});
