/*
 * Renders the choices of a sheet as menu rows, or as buttons where an option asks for it. The list
 * component gives each option its index and marks the destructive one, and the option then works
 * out its colour, left side and height. Nothing here remembers a choice: selection and presses
 * belong to the caller. Left elements and icons are brought to a common size on the way, unless
 * they bring their own.
 */
import { isValidElement, type ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { Button } from '@/Interface/Button';
import type { IconComponent } from '@/Interface/Icons';
import { arrowKeys, TouchablePush } from '@/Interface/Pressable';
import { createStyles, resolveColor, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { getDisplayName, injectProps } from '@/utils';

export interface BottomSheetOptionProps {
  /**
   * Text gets the row's colour and typography. Any other node is drawn as it is, and cannot become
   * a button.
   */
  label?: ReactNode;
  description?: string;
  /** One of `Icons`, or a picture. */
  icon?: IconComponent | ImageSourcePropType;
  /** A picture keeps its own size and colours. */
  pureIcon?: boolean;
  leftElement?: ReactNode;
  rightElement?: ReactNode;
  destructive?: boolean;
  actionable?: boolean;
  disabled?: boolean;
  selected?: boolean;
  /** Draws a button in place of a row. */
  button?: boolean;
  /**
   * The least height of the label column, by name or as a number.
   */
  size?: keyof typeof LABEL_HEIGHTS | number;
  borderTop?: boolean;
  borderBottom?: boolean;
  /** Its place in the list: every row but the first has a line above it. */
  index?: number;
  onPress?: () => void;
  children?: ReactNode;
}

/**
 * These leave out the row's own padding of 12 above and below. A `medium` label thus makes a row
 * of at least 30 + 24 = 54.
 */
const LABEL_HEIGHTS = { small: 22, medium: 30, large: 46 };

export function BottomSheetOption(props: BottomSheetOptionProps) {
  const { label, description, destructive, actionable, disabled, selected, onPress, children } =
    props;
  const { icon, leftElement, rightElement, size = 'small', index = 0 } = props;
  const styles = useStyles(themed);
  const { pressable } = useTheme();
  // `actionable` is looked at first, so a row with both flags gets the blue label and icon.
  const tone = actionable ? 'ActionBlue' : destructive ? 'Error' : undefined;
  const testID = `BottomSheetOption_index-${index}`;
  // A `leftElement` wins over an `icon`. The icon follows the row's tone and falls back to
  // `ContrastBlue`.
  const left = leftElement
    ? withAvatarSize(leftElement)
    : icon && <OptionIcon icon={icon} pureIcon={props.pureIcon} color={tone ?? 'ContrastBlue'} />;

  // The button form needs a text label; with any other label the option is drawn as a row after
  // all. A button shows only its left side and label, so a description, right element or children
  // are dropped.
  if (props.button && typeof label === 'string') {
    // For the button's look `destructive` is looked at first, unlike the tone above.
    const variant = destructive ? 'Error' : actionable ? 'Primary' : 'Secondary';
    return (
      <Button
        {...{ variant, disabled, onPress, testID }}
        leftComponent={left}
        style={styles.button}
      >
        {label}
      </Button>
    );
  }

  // Children raise a named size to `large`, so `small` becomes 46 instead of 22. A number is kept
  // as given, with or without children.
  const minHeight = typeof size === 'number' ? size : LABEL_HEIGHTS[children ? 'large' : size];
  return (
    <View
      style={[
        (index > 0 || props.borderTop) && styles.lineAbove,
        props.borderBottom && styles.lineBelow,
        selected && styles.selected,
      ]}
    >
      <TouchablePush
        {...{ disabled, onPress, testID }}
        role="menuitem"
        aria-current={selected}
        scale={0.99}
        customActiveColor={pressable.Grey.normal}
        style={[styles.row, disabled && styles.disabled]}
      >
        {!!left && <View style={[styles.left, !!description && styles.atTop]}>{left}</View>}
        <View style={[styles.label, { minHeight }]}>
          {typeof label === 'string'
            ? !!label && <Typography color={tone}>{label}</Typography>
            : label}
          {!!description && (
            <Typography variant="Small" color={destructive ? 'Error' : 'AlmostBlack'}>
              {description}
            </Typography>
          )}
          {children}
        </View>
        {!!rightElement && <View style={styles.right}>{rightElement}</View>}
      </TouchablePush>
    </View>
  );
}

/**
 * Recognised by display name, so a wrapper must have "Avatar" in its name to get the size of 30. A
 * size already set on the element is kept.
 */
const withAvatarSize = (element: ReactNode) =>
  isValidElement<{ size?: number }>(element) && getDisplayName(element).includes('Avatar')
    ? injectProps(element, { size: element.props.size ?? 30 })
    : element;

interface OptionIconProps {
  icon: NonNullable<BottomSheetOptionProps['icon']>;
  pureIcon?: boolean;
  color: string;
  size?: number;
}

/**
 * Tells a component from a picture at run time, as both arrive in the same prop.
 */
function OptionIcon({ icon: Icon, pureIcon, color, size = 24 }: OptionIconProps) {
  const { icons } = useTheme();
  // Only plain function components pass this test. One wrapped in `memo` or `forwardRef` is an
  // object and would be handed to `Image` as a source.
  if (typeof Icon === 'function') return <Icon size={size} color={color} />;
  // Returns before the tint and the fixed size are applied, which would flatten a coloured picture
  // to one colour.
  if (pureIcon) return <Image source={Icon} />;
  return (
    <Image
      source={Icon}
      tintColor={resolveColor(icons, color)}
      style={{ width: size, height: size }}
    />
  );
}

interface BubbleProps {
  options: BottomSheetOptionProps[];
  /**
   * Counts positions in `options` as passed here. It adds to an option's own `destructive` flag
   * and cannot clear it.
   */
  destructiveButtonIndex?: number;
}

/**
 * Keys are positions, so when a search shortens the list, rows are reused for other options. Rows
 * must therefore not keep state that belongs to one option.
 */
export function BottomSheetBubble({ options, destructiveButtonIndex }: BubbleProps) {
  return (
    <View role="menu" {...arrowKeys('column')}>
      {options.map((option, index) => (
        <BottomSheetOption
          {...option}
          key={index}
          index={index}
          destructive={option.destructive || index === destructiveButtonIndex}
        />
      ))}
    </View>
  );
}

/**
 * In `selected` the margin of -16 cancels the drawer content's padding of 16, and an equal padding
 * puts the row back. The colour reaches the sheet's edges while the text stays in line with its
 * neighbours.
 */
const themed = createStyles(({ theme: { name, actionDrawer, bottomSheet, pressable } }) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12, paddingHorizontal: 4 },
  disabled: { opacity: 0.4 },
  selected: {
    marginHorizontal: -16,
    paddingHorizontal: 16,
    // The section's pale blue would hide the dark theme's white text.
    backgroundColor: name === 'dark' ? pressable.Quaternary.normal : bottomSheet.selectedBackground,
  },
  lineAbove: { borderTopWidth: 1, borderColor: actionDrawer.borderColor },
  lineBelow: { borderBottomWidth: 1, borderColor: actionDrawer.borderColor },
  left: {
    minWidth: 30,
    minHeight: 30,
    marginRight: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  atTop: { alignSelf: 'flex-start' },
  label: { flex: 1, justifyContent: 'center' },
  right: { minWidth: 40, marginLeft: 10, alignItems: 'center' },
  button: { marginVertical: 4 },
}));
