/*
 * Draws a rounded box with an arrow on one side, made of a small square turned by 45 degrees that
 * half hides in the box. The variant picks fill and shadow from the theme, and the direction picks
 * the edge from which the arrow sticks out. The arrow lies inside the bubble before the content,
 * so the content is drawn over it.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ShadowView } from '@/Interface/Surface';
import { useTheme, type Theme } from '@/Interface/Theme';

/**
 * A shadow of 0 means a flat box, and TalkBubble then gives the arrow a shadow of its own. The
 * keys of this object are also the allowed variants.
 */
const looks = ({ talkBubble, surface, main }: Theme) =>
  ({
    Default: { fill: talkBubble.backgroundColor, shadow: 2 },
    LargeShadow: { fill: talkBubble.backgroundColor, shadow: 3 },
    Beige: { fill: surface.Beige.backgroundColor, shadow: 2 },
    ActionBlueTint: { fill: surface.ActionBlueTint.backgroundColor, shadow: 2 },
    BeigeNoShadow: { fill: surface.DarkBeige.backgroundColor, shadow: 0 },
    Grey: { fill: main.lightBorderColor, shadow: 0 },
  }) as const;

export interface TalkBubbleProps extends ViewProps {
  /** The side on which the arrow sticks out. */
  direction?: keyof typeof arrows;
  variant?: keyof ReturnType<typeof looks>;
}

/** A speech bubble around any content. */
export function TalkBubble({
  direction = 'Down',
  variant = 'Default',
  style,
  children,
  ...props
}: TalkBubbleProps) {
  const { fill, shadow } = looks(useTheme())[variant];
  // This one style serves two arrows. In a flat bubble a shadowed copy is drawn first, behind the
  // box, at the same place as the plain arrow in it, so only the part that sticks out shows a
  // shadow.
  const arrow = [styles.arrow, arrows[direction], { backgroundColor: fill }];

  return (
    <View {...props} style={[styles.shrinking, style]}>
      <View style={styles.shrinking}>
        {shadow === 0 && <ShadowView strength={1} style={arrow} />}
        <ShadowView strength={shadow} style={[styles.bubble, { backgroundColor: fill }]}>
          <View style={arrow} />
          <View style={styles.content}>{children}</View>
        </ShadowView>
      </View>
    </View>
  );
}

/**
 * Half of the arrow's side of 30 is pulled back, which puts its centre at the middle of the edge.
 */
const across = { left: '50%', marginLeft: -15 } as const;
const along = { top: '50%', marginTop: -15 } as const;

/**
 * At −5 the square's centre lies 10 inside the edge. Its half diagonal is about 21, so the tip
 * reaches roughly 11 beyond the box, a little less for its rounded corner.
 */
const arrows = StyleSheet.create({
  Up: { top: -5, ...across },
  Down: { bottom: -5, ...across },
  Left: { left: -5, ...along },
  Right: { right: -5, ...along },
});

const styles = StyleSheet.create({
  shrinking: { flexShrink: 1 },
  bubble: { flexShrink: 1, borderRadius: 16 },
  content: { padding: 16 },
  arrow: {
    position: 'absolute',
    width: 30,
    height: 30,
    borderRadius: 4,
    transform: [{ rotate: '45deg' }],
  },
});
