import { useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { __ } from '@/i18n';
import { InputSearch } from '@/Interface/Controls';
import { Tuvo } from '@/Interface/Illustrations';
import { Fade, outOfReach } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

const PADDING = 16;
const SMALLEST_EMBLEM = 120;

interface MagicSearchTriggerProps {
  /** The search opens out of a picture of Home's top, so Home has to go there first. */
  scrollToTop?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The card that looks like a search field and opens the free-text search. */
export function MagicSearchTrigger({ scrollToTop, style }: MagicSearchTriggerProps) {
  const [width, measureCard] = useWidth();
  const [titleWidth, measureTitle] = useWidth();
  // Half of the emblem shows. On a narrow card it shrinks, to stay clear of the title.
  const room = width - PADDING - titleWidth;
  const side = Math.max(SMALLEST_EMBLEM, Math.min(0.7 * width, 2 * room));
  const placeholder = __('home.magic_search.placeholder');

  function open() {
    scrollToTop?.();
    void Navigate.to('MagicSearch');
  }

  return (
    <TouchablePush
      scale={0.98}
      aria-label={placeholder}
      onPress={open}
      style={[styles.pressable, style]}
    >
      <Surface onLayout={measureCard} style={styles.card}>
        {width > 0 && <CornerEmblem side={side} />}
        <Typography variant="HeaderM" onLayout={measureTitle} style={styles.title}>
          {__('home.magic_search.trigger.header')}
        </Typography>
        <View {...outOfReach(true)} style={styles.picture}>
          <InputSearch readOnly placeholder={placeholder} />
        </View>
      </Surface>
    </TouchablePush>
  );
}

function useWidth() {
  const [width, setWidth] = useState(0);
  // A browser measures a covered screen as 0 wide.
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    setWidth(nativeEvent.layout.width || width);
  return [width, onLayout] as const;
}

function CornerEmblem({ side }: { side: number }) {
  const { backgroundColor } = useTheme().surface.Default;
  const corner = { position: 'absolute', top: -0.3 * side, right: -0.5 * side } as const;
  return (
    <Fade appear shown duration={300} style={corner}>
      <Tuvo noTypography width={side} backgroundColor={backgroundColor} />
    </Fade>
  );
}

const styles = StyleSheet.create({
  pressable: { marginHorizontal: 16, borderRadius: 12 },
  card: { gap: 16, padding: PADDING, overflow: 'hidden' },
  title: { alignSelf: 'flex-start', marginRight: SMALLEST_EMBLEM / 2 - PADDING },
  picture: { pointerEvents: 'none' },
});
