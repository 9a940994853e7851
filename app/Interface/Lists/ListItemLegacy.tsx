/*
 * Lays out a pressable row with an optional element on the left, a stack of texts in the middle,
 * and a time and a mark on the right. Every text slot goes through one helper, which accepts a
 * string or a ready element and applies the shared look. The row's height follows from which texts
 * are present. `ListActionItem` is the same row with defaults for adding something.
 */
import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { Image, View, type StyleProp, type TextStyle } from 'react-native';
import { __ } from '@/i18n';
import { Avatar, type AvatarProps } from '@/Interface/Avatar';
import { Icons } from '@/Interface/Icons';
import { Body, CircleIcon, type IconSource } from '@/Interface/Legacy';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { accessibilityScale, injectProps } from '@/utils';
import { Checkmark } from './Checkmark';

type TextStyles = Partial<
  Record<'textStyle' | 'titleStyle' | 'subTitleStyle' | 'timeStyle', StyleProp<TextStyle>>
>;

export interface ListItemLegacyProps extends Omit<TouchablePushProps, 'variant'>, TextStyles {
  /** A small line above the title. */
  label?: string;
  title?: ReactNode;
  subTitle?: ReactNode;
  body?: ReactNode;
  time?: string;
  titleColor?: string;
  /**
   * Any value above 1 also gives the row vertical padding; 1 leaves it out.
   */
  titleNumberOfLines?: number;
  subTitleNumberOfLines?: number;
  /** Of the label and the body. */
  numberOfLines?: number;
  leftElement?: ReactNode;
  /**
   * Both names draw the same arrow.
   */
  rightElement?: ReactElement | 'navigate-icon' | 'navigate-icon-light';
  /** Drawn in place of the right element. */
  checkmark?: boolean;
  /** Only greys the texts. */
  disabled?: boolean;
  bold?: boolean;
  large?: boolean;
  compact?: boolean;
  borderTop?: boolean;
  borderBottom?: boolean;
  borderColor?: string;
}

/**
 * Blank strings count as absent, and so does anything that is not a string, elements included.
 */
const isPresent = (text: ReactNode) => typeof text === 'string' && text.trim() !== '';

/** The older row. New code takes `ListItem` of its own family. */
export function ListItemLegacy({
  label,
  title,
  subTitle,
  body,
  time,
  titleColor = 'primary',
  titleNumberOfLines = 3,
  subTitleNumberOfLines = 3,
  numberOfLines = 3,
  leftElement,
  rightElement,
  checkmark,
  disabled,
  bold,
  large,
  compact,
  borderTop,
  borderBottom = true,
  borderColor,
  textStyle,
  titleStyle,
  subTitleStyle,
  timeStyle,
  style,
  children,
  ...props
}: ListItemLegacyProps) {
  const styles = useStyles(themed);
  const { typography, typographyDeprecated, pressable } = useTheme();

  // Needs a label with something under it. A label and a title give 95, a title alone 75, and
  // `compact` gives 54 whatever the texts are. An element as title or subtitle does not count, but
  // one as body does.
  const isTall = isPresent(label) && (isPresent(title) || isPresent(subTitle) || !!body);
  const minHeight = accessibilityScale(compact ? 54 : isTall ? 95 : 75);
  const line = [styles.line, !!borderColor && { backgroundColor: borderColor }];

  // Elements are drawn as they are, without the shared look or the grey of `disabled`. A blank
  // string, a number or an array draws nothing. For strings, `look` overrides the defaults and the
  // slot's own style comes last, so a colour in `titleStyle` outlasts the grey.
  function text(content: ReactNode, look: TextLook, own?: StyleProp<TextStyle>) {
    if (!isPresent(content)) return isValidElement(content) && content;
    return (
      <Body
        {...{ size: 'small', color: 'secondary', weight: bold ? 'bold' : '', numberOfLines }}
        {...look}
        style={[disabled && { color: typography.SecondaryGrey }, textStyle, own]}
      >
        {content}
      </Body>
    );
  }
  // A subtitle given as text makes the title bold even without `bold`, to set the two apart.
  const titleLook = {
    size: large ? 18 : 'regular',
    color: titleColor,
    weight: bold || isPresent(subTitle) ? 'bold' : '',
    numberOfLines: titleNumberOfLines,
  };

  // The caller's props follow `scale` and the active colour and can replace them, while `style` is
  // added last to the row's own instead of replacing it.
  return (
    <TouchablePush
      scale={1}
      customActiveColor={pressable.Secondary.normal}
      {...props}
      style={[styles.row, { minHeight }, titleNumberOfLines > 1 && styles.padded, style]}
    >
      {borderTop && <View style={[line, styles.top]} />}
      {borderBottom && <View style={[line, styles.bottom]} />}
      {sized(leftElement, typographyDeprecated.title)}
      <View style={styles.texts}>
        {text(label, {})}
        {text(title, titleLook, titleStyle)}
        {text(subTitle, { weight: '', numberOfLines: subTitleNumberOfLines }, subTitleStyle)}
        {text(body, { size: 'regular' })}
        {children}
      </View>
      {text(time, { numberOfLines: 1 }, [styles.time, timeStyle])}
      {checkmark ? <Checkmark /> : rightContent(rightElement)}
    </TouchablePush>
  );
}

interface TextLook {
  size?: string | number;
  color?: string;
  weight?: string;
  numberOfLines?: number;
}

/**
 * Matches on the element's own type, so an `Avatar` or `Image` inside a wrapper is left as it is.
 * An `Avatar` keeps a size it was given and otherwise gets 50; an `Image` is treated as an icon,
 * tinted and given a 24-point style.
 */
function sized(element: ReactNode, tintColor: string) {
  if (!isValidElement<AvatarProps>(element)) return element;
  if (element.type === Avatar) return injectProps(element, { size: element.props.size ?? 50 });
  if (element.type !== Image) return element;
  return injectProps(element, { tintColor, style: { width: 24, height: 24, marginRight: -5 } });
}

const rightContent = (element: ListItemLegacyProps['rightElement']) =>
  typeof element === 'string' ? <Icons.Arrow direction="Right" color="ActionBlue" /> : element;

/** The row that adds one more to a list. */
export function ListActionItem({
  icon = 'plus24',
  ...props
}: ListItemLegacyProps & { icon?: IconSource }) {
  // The props come last, so a caller's `title` or `leftElement` wins; with the latter, `icon` has
  // no effect. The hook inside the element still runs on every render, which keeps the order of
  // hooks steady.
  return (
    <ListItemLegacy
      bold
      title={__('system.add_new')}
      titleColor="action"
      leftElement={<CircleIcon source={icon} tint="action" style={useStyles(themed).flush} />}
      {...props}
    />
  );
}

/**
 * The lines are inset by the same 20 as the row's padding, so they start and end level with its
 * content. They are positioned absolutely and take no part in the row's gaps.
 */
const themed = createStyles(({ theme }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    paddingHorizontal: 20,
    outlineOffset: -2,
  },
  padded: { paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
  time: { maxWidth: 56 },
  flush: { margin: 0 },
  line: {
    position: 'absolute',
    left: 20,
    right: 20,
    height: 1,
    backgroundColor: theme.main.borderColor,
  },
  top: { top: 0 },
  bottom: { bottom: 0 },
}));
