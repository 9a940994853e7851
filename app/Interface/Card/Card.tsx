/*
 * Builds the cards of a feed and the rows inside them. A card is a raised surface, wrapped in a
 * link when it has a press handler. Header and footer share one row layout, with optional sides
 * around a middle that takes the remaining width; the footer puts its actions in that middle.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface, type SurfaceProps } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { TextOrContent } from '@/Interface/Typography';

export interface CardProps extends SurfaceProps {
  onPress?: () => void;
}

/** The raised card of a feed. What leads somewhere and holds buttons is a link: a button may not. */
export function Card({ onPress, style, children, 'aria-label': label, ...props }: CardProps) {
  // The label goes to the outermost element alone. When the link carries it, the surface gives it
  // up, so that the same name isn't on two nested elements.
  const card = (
    <Surface
      variant="HighElevated"
      aria-label={onPress ? undefined : label}
      {...props}
      style={[styles.card, style]}
    >
      <TextOrContent>{children}</TextOrContent>
    </Surface>
  );
  if (!onPress) return card;
  return (
    <TouchablePush
      role="link"
      scale={0.98}
      aria-label={label}
      onPress={onPress}
      style={styles.pressable}
    >
      {card}
    </TouchablePush>
  );
}

interface RowProps {
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function CardHeader({ leftComponent, rightComponent, style, children }: RowProps) {
  // `!!` turns an empty string or 0 into false, which React Native can skip; a bare string in a
  // View is an error. No wrapper is drawn either, so the row's gap isn't spent on an empty side.
  const side = (content: ReactNode) =>
    !!content && (
      <View>
        <TextOrContent>{content}</TextOrContent>
      </View>
    );
  return (
    <View style={[styles.row, style]}>
      {side(leftComponent)}
      <View style={styles.middle}>
        <TextOrContent>{children}</TextOrContent>
      </View>
      {side(rightComponent)}
    </View>
  );
}

/** A card's actions, side by side under a line. With nothing to show it draws nothing. */
export function CardFooter({
  separator = true,
  children,
  ...sides
}: Omit<RowProps, 'style'> & { separator?: boolean }) {
  const { name, global, main } = useTheme();
  // `toArray` drops null, undefined and booleans, and the filter also drops 0 and empty strings.
  // Actions left out by a condition therefore don't count, and a footer of nothing else disappears
  // with its line.
  const actions = Children.toArray(children).filter(Boolean);
  if (!sides.leftComponent && !sides.rightComponent && actions.length === 0) return null;

  // The foreground ramp has no dark form: its line would glare.
  const borderColor = name === 'dark' ? main.lightBorderColor : global.foreground[1];
  return (
    <CardHeader {...sides} style={[styles.footer, separator && { borderTopWidth: 1, borderColor }]}>
      <View style={styles.actions}>{actions}</View>
    </CardHeader>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 16,
    borderRadius: 16,
    paddingHorizontal: 15,
    paddingVertical: 16,
  },
  pressable: { borderRadius: 16, outlineOffset: -2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  middle: { flex: 1 },
  footer: { paddingTop: 12 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
