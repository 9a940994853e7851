/*
 * Draws one pressable row of a drawer, with something on the left, a label and something on the
 * right, and a panel that lays such rows over other content. The row's state settles its colours,
 * which are then injected into the icon and the label. Children are recognised by display name, so
 * those names are part of how the drawers work.
 */
import { Children, type ReactNode } from 'react';
import { ScrollView, View, type ScrollViewProps, type ViewProps } from 'react-native';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { getDisplayName, injectProps } from '@/utils';

export interface ActionDrawerOptionProps extends ViewProps {
  /**
   * Reaches the pressable through the spread props, as `disabled` and the accessibility props do;
   * `style` goes to the outer view instead.
   */
  onPress?: () => void;
  /** An icon takes the row's size and colour; anything else is drawn as it is. */
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  /**
   * Lines are drawn on the outer view, outside the pressed area.
   */
  border?: { top?: boolean; bottom?: boolean };
  variant?: 'Default' | 'Destructive';
  selected?: boolean;
  disabled?: boolean;
  /**
   * Puts a spinner in place of `rightComponent` and greys the row.
   */
  processing?: boolean;
}

export function ActionDrawerOption({
  leftComponent,
  rightComponent,
  border,
  variant,
  selected,
  style,
  children,
  ...props
}: ActionDrawerOptionProps) {
  const styles = useStyles(themed);
  const { pressable } = useTheme();
  const isMuted = props.disabled || props.processing;
  // Muted wins over destructive: a disabled destructive row is grey, not red. Undefined means that
  // neither applies, and leaves the choice to the defaults further on.
  const tone = isMuted ? 'SecondaryGrey' : variant === 'Destructive' ? 'Error' : undefined;
  // Selection colours only the label. An icon is blue either way, unless a tone overrides it.
  const color = tone ?? (selected ? 'ActionBlue' : 'AlmostBlack');
  const right = props.processing ? <ActivitySpinner /> : rightComponent;

  // Props spread after the defaults can replace them, which is how a choice row swaps the
  // `menuitem` role for `radio`. `styles.row` comes last and stays fixed. Of several children,
  // only a leading `Typography` takes the colour.
  return (
    <View style={[border?.top && styles.lineAbove, border?.bottom && styles.lineBelow, style]}>
      <TouchablePush
        role="menuitem"
        aria-current={selected}
        scale={0.99}
        customActiveColor={pressable.Grey.normal}
        {...props}
        style={styles.row}
      >
        {getDisplayName(leftComponent).includes('Icon')
          ? injectProps(leftComponent, { size: 24, color: tone ?? 'ActionBlue' })
          : leftComponent}
        <View style={styles.middle}>
          {typeof children === 'string' ? (
            <Typography color={color}>{children}</Typography>
          ) : (
            Children.toArray(children).map((child, index) =>
              index === 0 && getDisplayName(child) === 'Typography'
                ? injectProps(child, { color })
                : child,
            )
          )}
        </View>
        {right}
      </TouchablePush>
    </View>
  );
}
// `ActionDrawer` looks for this exact name to gather rows into a menu, and the search view below
// to draw its lines. Under another name the rows would still show, but without either.
ActionDrawerOption.displayName = 'ActionDrawerOption';

/** Lays a list, such as search results, over a drawer's content. */
export function ActionDrawerSearchView({ children, style, ...props }: ScrollViewProps) {
  const styles = useStyles(themed);
  // Each option but the last gets a line beneath it: of three, the first two.
  return (
    <ScrollView
      role="menu"
      keyboardShouldPersistTaps="handled"
      {...props}
      style={[styles.results, style]}
    >
      {Children.toArray(children).map((child, index, all) =>
        getDisplayName(child) === 'ActionDrawerOption'
          ? injectProps(child, { border: { bottom: index < all.length - 1 } })
          : child,
      )}
    </ScrollView>
  );
}

/**
 * The results start 48 below the top of the parent they are positioned in, and their opaque place
 * above it comes from `zIndex` and a background colour of their own.
 */
const themed = createStyles(({ theme: { actionDrawer } }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 54,
    paddingHorizontal: 6,
    paddingVertical: 9,
    borderRadius: 8,
  },
  middle: { flex: 1 },
  lineAbove: { borderTopWidth: 1, borderColor: actionDrawer.borderColor },
  lineBelow: { borderBottomWidth: 1, borderColor: actionDrawer.borderColor },
  results: {
    position: 'absolute',
    top: 48,
    right: 24,
    bottom: 0,
    left: 24,
    zIndex: 1,
    backgroundColor: actionDrawer.backgroundColor,
  },
}));
