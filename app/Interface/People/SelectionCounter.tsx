/*
 * Shows the picture of the latest pick with a badge that counts them all, and pulses the badge
 * when the count changes. It keeps no selection of its own: picture, number and label are worked
 * out from `selected` on each render, so the order of that array matters.
 */
import { View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useUpdateEffect } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar, AvatarPair, type AvatarRecord } from '@/Interface/Avatar';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

/** A person, a contact or, with a `name`, a unit. */
export interface SelectedItem extends AvatarRecord {
  _id?: string;
  /** Somebody without an account. */
  custom?: unknown;
  /**
   * When there are any, these are drawn as a pair in place of the item's own picture.
   */
  faces?: readonly AvatarRecord[];
}

interface SelectionCounterProps {
  selected: readonly SelectedItem[];
  onPress?: () => void;
}

const SIZE = 35;

/** The picture of what was picked last, and how many are picked. */
export function SelectionCounter({ selected, onPress }: SelectionCounterProps) {
  const styles = useStyles(themed);
  const count = selected.length;
  // Undefined for an empty selection; then no picture is drawn and the badge reads 0.
  const latest = selected.at(-1);

  const scale = useSharedValue(1);
  // Depends on the count alone: swapping one person for another changes the picture but starts no
  // pulse. The badge grows to 1.2 in 192 ms and shrinks back in 83, 275 ms together.
  useUpdateEffect(() => {
    scale.set(withSequence(withTiming(1.2, { duration: 192 }), withTiming(1, { duration: 83 })));
  }, [count]);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  // The key makes React mount a fresh picture when the latest pick has another `_id`, so nothing
  // carries over from the previous one. The handler is wrapped to keep the press event from
  // reaching `onPress`, and stays undefined when there is none.
  return (
    <Fade appear shown duration={200} hiddenScale={0.25}>
      <TouchablePush
        aria-label={`${__('system.selected_people')}: ${count}`}
        hitSlop={5}
        onPress={onPress && (() => onPress())}
      >
        {latest && <Picture key={latest._id} item={latest} />}
        <Animated.View style={[styles.badge, pulse]}>
          {count < 100 ? (
            <Typography weight="600" allowFontScaling={false} style={styles.count}>
              {count}
            </Typography>
          ) : (
            <View style={styles.dot} />
          )}
        </Animated.View>
      </TouchablePush>
    </Fade>
  );
}

function Picture({ item }: { item: SelectedItem }) {
  const { backgroundColor } = useTheme().main;
  // The order of the cases matters: faces win over a name, and a name marks a unit. An empty
  // `faces` array has length 0 and falls through to the next case.
  if (item.faces?.length) {
    return <AvatarPair sources={item.faces} size={SIZE} border={backgroundColor} />;
  }
  if (item.name) return <Avatar unit={item} size={SIZE} />;
  // Somebody with `custom` set has no account, so the avatar is given no user to draw from.
  return <Avatar user={item.custom ? undefined : item} size={SIZE} />;
}

const themed = createStyles(({ theme: { main, actionIcon } }) => ({
  badge: {
    position: 'absolute',
    right: -6,
    bottom: -4,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 2,
    borderColor: main.backgroundColor,
    backgroundColor: actionIcon.color,
  },
  count: { fontSize: 10, lineHeight: 14, color: actionIcon.tint },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: actionIcon.tint },
}));
