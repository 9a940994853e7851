/*
 * Draws one entry of the create menu, a label in a pill beside a coloured circle with the icon. It
 * owns no animation: each entry reads the same shared progress and works out its own part of it
 * from startsAt, which gives the staggered arrival.
 */
import { View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import type { CreateAction } from './useCreateActions';

interface ActionWidgetButtonProps {
  action: CreateAction;
  /** The course of all entries from 0 to 1, and the point of it at which this one sets out. */
  progress: SharedValue<number>;
  /**
   * From 0 up to, but not including, 1. The menu passes index / count - 0.25, never below 0: with
   * two entries that is 0 and 0.25.
   */
  startsAt: number;
  onPress: () => void;
}

export function ActionWidgetButton({
  action: { label, color, icon },
  progress,
  startsAt,
  onPress,
}: ActionWidgetButtonProps) {
  const styles = useStyles(themed);
  const arriving = useAnimatedStyle(() => {
    // Stretches what is left of the course to 0 to 1. With startsAt 0.25 and progress 0.625, share
    // is 0.375 / 0.75 = 0.5: half opaque and 4 points above its place. Without the clamp, an entry
    // still waiting would have a negative share and sit higher than 8 points.
    const share = interpolate(progress.get(), [startsAt, 1], [0, 1], 'clamp');
    return { opacity: share, transform: [{ translateY: -8 * (1 - share) }] };
  });

  return (
    <Animated.View style={arriving}>
      <TouchablePush scale={0.95} aria-label={label} onPress={onPress} style={styles.entry}>
        <View style={styles.pill}>
          <Typography variant="Small" numberOfLines={1}>
            {label}
          </Typography>
        </View>
        <View style={[styles.circle, { backgroundColor: color }]}>{icon}</View>
      </TouchablePush>
    </Animated.View>
  );
}

const themed = createStyles(({ theme }) => ({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 64,
    marginRight: -6,
    borderRadius: 24,
  },
  pill: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: theme.pressable.Tertiary.normal,
    ...ShadowStrength[2],
  },
  circle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    ...ShadowStrength[2],
  },
}));
