/*
 * Holds the picker in a bottom sheet with two resting heights, worked out from the measured area
 * and the frame above. The sheet writes its position into a shared value, from which the height of
 * the scrolling content follows while it is being pulled. `Head` is drawn by the sheet library, so
 * a context brings it the share and save actions, and takes its measured height back through
 * `onLayout`.
 */
import BottomSheet, { type BottomSheetBackgroundProps } from '@gorhom/bottom-sheet';
import { createContext, use } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { useLayout, useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { DrawerHandle } from '@/Interface/Overlays';
import { ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { AvatarStudioThumbnails } from './AvatarStudioThumbnails';
import type { useAvatarStudio } from './useAvatarStudio';

const GAP = 24;

interface Props extends Omit<ReturnType<typeof useAvatarStudio>, 'svgRef'> {
  areaHeight: number;
  frameHeight: number;
}

/** Stands under the frame, and can be pulled up over its lower edge. */
export function AvatarStudioThumbnailsDrawer({ areaHeight, frameHeight, ...actions }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { drawer } = useTheme();
  // With an area of 700 and a frame of 350 this is 700 - 350 - 24 = 326. The quarter of the area
  // is a floor for very low windows, where the gap would leave next to nothing.
  const underFrame = Math.max(areaHeight - frameHeight - GAP, 0.25 * areaHeight);
  // Snap points must rise. In a tall, narrow area the space under the frame can exceed 0.6 of the
  // height: with 1100 and a frame of 385 it is 691 against 660, and the extra 1 keeps the second
  // point above the first.
  const pulledUp = Math.max(0.6 * areaHeight, underFrame + 1);

  // The content is as high as what is seen of the sheet, or its end could not be scrolled to.
  const top = useSharedValue(areaHeight - underFrame);
  const { onLayout, height: headHeight } = useLayout();
  // With an area of 700 and a head of 60, the content is 700 - 374 - 60 = 266 high at rest, and
  // 700 - 280 - 60 = 360 when pulled up.
  const height = useAnimatedStyle(() => ({ height: areaHeight - top.get() - headHeight }));

  // Dragging the content scrolls the list, and only the head moves the sheet. `Head` and
  // `Background` are passed as components from module level: functions written inline would be new
  // types at each render, and be mounted afresh. The sheet is not `accessible` as a whole, since
  // on iOS that would hide the controls inside it from a screen reader.
  return (
    <HeadContext value={{ ...actions, onLayout }}>
      <BottomSheet
        snapPoints={[underFrame, pulledUp]}
        enableDynamicSizing={false}
        enableContentPanningGesture={false}
        animateOnMount={false}
        animatedPosition={top}
        handleComponent={Head}
        backgroundComponent={Background}
        backgroundStyle={{ backgroundColor: drawer.card.background }}
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
      >
        <Animated.View style={[styles.content, height]}>
          <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
            <AvatarStudioThumbnails />
          </ScrollView>
        </Animated.View>
      </BottomSheet>
    </HeadContext>
  );
}

type HeadProps = Omit<Props, 'areaHeight' | 'frameHeight'> & Pick<ViewProps, 'onLayout'>;

/** The sheet draws its head itself, and knows nothing of what stands there. */
const HeadContext = createContext<HeadProps | undefined>(undefined);

/** By which the sheet is pulled. */
function Head() {
  const head = use(HeadContext);
  if (!head) return null;
  return (
    <View onLayout={head.onLayout}>
      <DrawerHandle enable tint="card" />
      <View style={styles.header}>
        <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.title}>
          {__('system.avatar_studio.customize')}
        </Typography>
        <Button
          aria-label={__('system.share')}
          size="Small"
          variant="DarkGrey"
          processing={head.shareImageProcessing}
          onPress={head.shareImage}
          leftComponent={<Icons.Share />}
        />
        {head.canSave && (
          <Button
            size="Small"
            variant="Primary"
            processing={head.saveProcessing}
            onPress={head.save}
          >
            {__('system.save')}
          </Button>
        )}
      </View>
    </View>
  );
}

/**
 * The sheet's `style` brings its placement and the theme's colour; the corners and shadow are
 * added here.
 */
const Background = ({ style }: BottomSheetBackgroundProps) => (
  <View style={[style, styles.background]} />
);

const styles = StyleSheet.create({
  background: {
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    pointerEvents: 'none',
    ...ShadowStrength[3],
  },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingBottom: 12,
  },
  title: { flex: 1 },
});
