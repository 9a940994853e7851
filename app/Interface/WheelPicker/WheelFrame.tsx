/*
 * Lays wheels in a row between a bar rendered before them, so that it lies beneath, and two
 * gradients rendered after them, so that they lie on top. The gradients take no touches, and a
 * drag that begins on them still reaches a wheel.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { View, type ViewProps } from 'react-native';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { withAlpha } from '@/utils';
import { ROW_HEIGHT } from './Wheel';

/** Stands around wheels in a drawer: the bar on their centre line, and edges that fade out. */
export function WheelFrame({ style, children }: Pick<ViewProps, 'style' | 'children'>) {
  const styles = useStyles(themed);
  const ground = useTheme().actionDrawer.backgroundColor;
  // The ground's own colour at zero alpha, so the fade changes opacity without shifting in hue.
  const clear = withAlpha(ground, 0);
  return (
    <View style={[styles.frame, style]}>
      <View style={styles.bar} />
      {children}
      <LinearGradient colors={[ground, clear]} style={[styles.edge, styles.top]} />
      <LinearGradient colors={[clear, ground]} style={[styles.edge, styles.bottom]} />
    </View>
  );
}

/**
 * Half of this is the bar's negative margin, which centres it: a row of 40 would give 42 and -21.
 */
const BAR_HEIGHT = ROW_HEIGHT + 2;

const themed = createStyles(({ theme }) => ({
  frame: { flexDirection: 'row', alignItems: 'center', height: 215, paddingHorizontal: 4 },
  bar: {
    position: 'absolute',
    top: '50%',
    left: 0,
    right: 0,
    height: BAR_HEIGHT,
    marginTop: -BAR_HEIGHT / 2,
    borderRadius: 8,
    backgroundColor: withAlpha(theme.typography.AlmostBlack, theme.name === 'dark' ? 0.1 : 0.05),
  },
  edge: { position: 'absolute', left: 0, right: 0, height: 48, pointerEvents: 'none' },
  top: { top: 0 },
  bottom: { bottom: 0 },
}));
