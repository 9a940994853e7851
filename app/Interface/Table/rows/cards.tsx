/*
 * Draws two kinds of card: a centred one that leads to another screen, and one that is a choice
 * among several. Both go through their children one at a time to give them a matching look. The
 * link card also tells child elements apart, as picture, title or other text, while the choice
 * card hands every child to `asRowText`.
 */
import { Children, type ReactNode, isValidElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, SelectableCardWhite, type SelectableCardWhiteProps } from '@/Interface/Legacy';
import { getDisplayName, injectProps } from '@/utils';
import { sideContent, type RowPlace } from '../TableItem';
import { asRowText, useTableColors, type TableItemTextProps } from '../TableItemText';

/** A centred card that leads to another screen. */
export function TableCardLinkItem({
  disabled,
  onPress,
  first,
  last,
  rounded,
  style,
  children,
  ...props
}: SelectableCardWhiteProps & RowPlace) {
  // Children that are not elements, such as bare strings, become centred row text; elements keep
  // their component and get extra props.
  function centred(child: ReactNode) {
    if (!isValidElement<TableItemTextProps>(child)) {
      return asRowText(child, { textAlign: 'center', type: disabled ? 'placeholder' : 'regular' });
    }
    // The display name decides here. A picture component without "Illustration" in its name would
    // be given the text props below.
    if (getDisplayName(child).includes('Illustration')) {
      return injectProps(child, { width: '100%', style: styles.illustration });
    }
    // A child of type "primary" is the title. The `type` passed on is the same for title and text,
    // so size and weight are what set them apart.
    const isTitle = child.props.type === 'primary';
    return injectProps(child, {
      textAlign: 'center',
      size: isTitle ? 'large' : 'regular',
      weight: isTitle ? 'bold' : 'regular',
      type: disabled ? 'secondary' : 'primary',
    });
  }

  // `first`, `last` and `rounded` are taken out above and do not reach the card, which has its own
  // shape. `onPress` comes after the spread, and a disabled card gets none.
  return (
    <SelectableCardWhite
      role="button"
      aria-checked={undefined}
      aria-disabled={disabled}
      {...props}
      onPress={disabled ? undefined : onPress}
      style={[styles.card, styles.link, style]}
    >
      <View style={styles.column}>{Children.map(children, centred)}</View>
      <Icon source="arrowRight24" tint="title" style={styles.arrow} />
    </SelectableCardWhite>
  );
}
TableCardLinkItem.displayName = 'TableItem.TableCardLinkItem';

interface SelectableCardProps extends SelectableCardWhiteProps {
  /** An element, or the name of an older icon. */
  leftComponent?: ReactNode;
  /** Only greys the card. */
  disabled?: boolean;
}

/** One of several cards to choose between. */
export function TableSelectableCardItem({
  leftComponent,
  disabled,
  style,
  children,
  ...props
}: SelectableCardProps) {
  const colors = useTableColors();
  // The text and a left icon given by name are greyed together, the icon through the colour passed
  // to `sideContent`.
  const type = disabled ? 'placeholder' : 'regular';
  return (
    <SelectableCardWhite {...props} style={[styles.card, styles.choice, style]}>
      {!!leftComponent && (
        <View>{sideContent(leftComponent, disabled ? colors.placeholder : colors.icon)}</View>
      )}
      <View style={[styles.column, styles.filling]}>
        {Children.map(children, (child) => asRowText(child, { type }))}
      </View>
    </SelectableCardWhite>
  );
}

/**
 * The arrow's top edge starts at half the height, and the margin of -12 lifts it by half of 24,
 * which centres a 24 point icon. It takes up 16 + 24 = 40 points at the right, just the padding of
 * `link`, so the text ends where the arrow begins.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginVertical: 8 },
  link: { paddingHorizontal: 40, paddingVertical: 16 },
  choice: { flexDirection: 'row', gap: 14, paddingRight: 64 },
  column: { gap: 6 },
  filling: { flex: 1 },
  illustration: { marginTop: 16, marginBottom: 2 },
  arrow: { position: 'absolute', top: '50%', right: 16, marginTop: -12 },
});
