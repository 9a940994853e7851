/*
 * Draws one row: an outer box with the ground, corners, separators and error outline, and in it a
 * pressable `Content` with the lines of text between two optional sides. `TableItem` settles
 * `rounded` and `light` and passes them on, so that both parts build their styles from the same
 * theme colours. Neighbouring rows overlap by one pixel, and a row draws the separator at its own
 * top unless it is the first.
 */
import { Children, Fragment, isValidElement, useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { Icons } from '@/Interface/Icons';
import { Icon, isLegacyIconName } from '@/Interface/Legacy';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { accessibilityScale, injectProps } from '@/utils';
import { asRowText, useTableColors, type TableTextType } from './TableItemText';

const HEIGHTS = { small: 46, medium: 54, large: 70 };
const RADIUS = 12;

/** Where a row stands in its section. A `TableView` works it out from the neighbours. */
export interface RowPlace {
  /**
   * A value from the caller, even false, wins over what the neighbours say.
   */
  first?: boolean;
  last?: boolean;
  /**
   * `arrangeChildren` sets it to true on each row, whatever the caller gave. Without it a row has
   * no side margins and its ground has square corners.
   */
  rounded?: boolean;
}

export interface TableItemProps
  extends RowPlace, Pick<ViewProps, 'role' | 'aria-label' | 'aria-checked' | 'style' | 'children'> {
  /** A named size counts as "large" with two children or more. */
  size?: keyof typeof HEIGHTS | number;
  /** "destructive" tints a left icon that is given by name. */
  type?: TableTextType;
  /** Elements, or the names of older icons. */
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  arrow?: boolean;
  onPress?: () => void;
  /** While pressed, the content shrinks, fades or stays as it is. */
  pressStyle?: 'push' | 'press' | 'none';
  /**
   * Counts only for "push", as `pressOpacity` does only for "press".
   */
  pressScale?: number;
  pressOpacity?: number;
  /** Only greys the row: leave `onPress` out to keep it from reacting. */
  disabled?: boolean;
  light?: boolean;
  /** Frames the row when it stands alone. */
  input?: boolean;
  error?: boolean;
  /** Neighbouring rows in error share one outline. */
  outlineError?: boolean;
  /**
   * Draws a line at the lower edge too, which is otherwise left to the next row's top.
   */
  forceLastSeparator?: boolean;
  separatorStyle?: StyleProp<ViewStyle>;
  transparent?: boolean;
}

/** The row that all others are presets of. */
export function TableItem(props: TableItemProps) {
  const { first, last, rounded = false, light = false, outlineError, separatorStyle } = props;
  const styles = useStyles(themed, { rounded, light });
  // The ground takes these only when `rounded`, the error outline in either case.
  const corners = [first && styles.topCorners, last && styles.bottomCorners];

  // The outline comes last, over the content, and lets touches through. With `outlineError`, the
  // first of three rows drops its lower edge, the middle one both and the last its upper edge,
  // which leaves a single frame.
  return (
    <View
      style={[
        styles.box,
        !props.transparent && styles.ground,
        rounded && corners,
        props.input && first && last && styles.framed,
        props.error && styles.raised,
        props.style,
      ]}
    >
      {!first && <View style={[styles.separator, styles.top, separatorStyle]} />}
      <Content {...props} {...{ rounded, light }} />
      {props.forceLastSeparator && (
        <View style={[styles.separator, styles.bottom, separatorStyle]} />
      )}
      {props.error && (
        <View
          style={[
            styles.outline,
            corners,
            outlineError && [!first && styles.openTop, !last && styles.openBottom],
          ]}
        />
      )}
    </View>
  );
}
// `arrangeChildren` goes by this name, not by the component: a preset joins a section only if its
// own name contains "TableItem".
TableItem.displayName = 'TableItem';

function Content({
  size = 'small',
  type,
  leftComponent,
  rightComponent,
  arrow,
  onPress,
  pressStyle = 'push',
  pressScale = 0.975,
  pressOpacity = 0.5,
  disabled,
  rounded,
  light,
  children,
  ...props
}: TableItemProps & { rounded: boolean; light: boolean }) {
  const styles = useStyles(themed, { rounded, light });
  const colors = useTableColors();
  const [isHeld, setIsHeld] = useState(false);

  // `toArray` drops null, undefined and booleans, and the filter drops empty texts, so a line left
  // out does not make the row large. A fragment counts as one, whatever it holds.
  const lines = Children.toArray(children).filter((child) => child !== '').length;
  const height = typeof size === 'number' ? size : HEIGHTS[lines > 1 ? 'large' : size];
  // A small row leaves 46 - 24 = 22 for its content before scaling. Only this part is scaled; the
  // paddings stay fixed.
  const minHeight = accessibilityScale(height - 24);
  // What is taller than a line, such as an avatar, must not stretch a low row.
  const side = [styles.side, { height: minHeight }];
  // Greys a disabled row by giving its children the placeholder type. A fragment takes no such
  // prop, so it is passed through and its contents keep their look.
  const line = (child: ReactNode) => {
    if (!disabled || (isValidElement(child) && child.type === Fragment)) return asRowText(child);
    return injectProps(asRowText(child), { type: 'placeholder' });
  };

  // `onPress` is wrapped so that the press event does not reach the caller. A disabled row that
  // still has a handler does react, and so is not announced as disabled.
  return (
    <TouchablePush
      {...(props.role && { role: props.role, 'aria-disabled': disabled && !onPress })}
      aria-label={props['aria-label']}
      aria-checked={props['aria-checked']}
      onPress={onPress && (() => onPress())}
      onPressIn={() => setIsHeld(pressStyle === 'press')}
      onPressOut={() => setIsHeld(false)}
      scale={pressStyle === 'push' ? pressScale : 1}
      style={[styles.content, isHeld && { opacity: pressOpacity }]}
    >
      {!!leftComponent && (
        <View style={side}>
          {sideContent(leftComponent, type === 'destructive' ? colors.destructive : colors.icon)}
        </View>
      )}
      <View style={[styles.main, { minHeight }]}>{Children.map(children, line)}</View>
      {(!!rightComponent || arrow) && (
        <View style={side}>
          {sideContent(rightComponent, colors.icon)}
          {arrow && <Icons.Chevron direction="Right" color="SecondaryGrey" size={18} />}
        </View>
      )}
    </TouchablePush>
  );
}

/**
 * The tint applies only to icons given by name; an element keeps its own colours. Any other
 * content, such as a plain text, draws nothing.
 */
export function sideContent(content: ReactNode, tint: string) {
  if (isValidElement(content)) return content;
  return isLegacyIconName(content) && <Icon source={content} tint={tint} />;
}

const themed = createStyles(
  ({ theme }, { rounded, light }: { rounded: boolean; light: boolean }) => {
    // Rounded and full-width rows have separate colours in the theme, for the ground and the
    // border alike.
    const colors = theme.tableView[rounded ? 'tableItemRounded' : 'tableItem'];
    const border = light ? colors.borderLight : colors.border;
    return {
      box: { marginBottom: -1, marginHorizontal: rounded ? 16 : 0 },
      ground: { backgroundColor: colors.background },
      topCorners: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
      bottomCorners: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
      framed: { borderWidth: 1, borderColor: border },
      // The next row would cover the outline's lower edge.
      raised: { zIndex: 1 },
      content: {
        flexDirection: 'row',
        gap: 12,
        paddingTop: 11,
        paddingBottom: 12,
        paddingHorizontal: 16,
        borderRadius: RADIUS,
        outlineOffset: -2,
      },
      main: { flex: 1, justifyContent: 'center' },
      side: { flexDirection: 'row', alignItems: 'center', gap: 4 },
      separator: { position: 'absolute', left: 16, right: 16, height: 1, backgroundColor: border },
      top: { top: 0 },
      bottom: { bottom: 0 },
      outline: {
        position: 'absolute',
        inset: 0,
        borderWidth: 1,
        borderColor: theme.typography.Error,
        pointerEvents: 'none',
      },
      openTop: { borderTopWidth: 0 },
      openBottom: { borderBottomWidth: 0 },
    };
  },
);
