/*
 * Rows and buttons that lead somewhere or start something, and a group of filter toggles. The
 * action row is a link row with other defaults, and the link row is in turn a `TableItem`. At each
 * step the caller's props are spread after the defaults, so a prop such as `arrow` or
 * `leftComponent` can be replaced from outside. The filter toggles keep no state and draw what
 * `selected` says.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Badge } from '@/Interface/Badge';
import {
  ActionButton,
  CircleIcon,
  Header,
  Icon,
  type ActionButtonProps,
  type IconSource,
} from '@/Interface/Legacy';
import { Fade } from '@/Interface/Motion';
import { useTheme } from '@/Interface/Theme';
import { TableItem, type TableItemProps } from '../TableItem';
import { asRowText } from '../TableItemText';

/** A row that leads to another screen. */
export function TableLinkItem({
  badge = 0,
  type,
  children,
  ...props
}: TableItemProps & { badge?: number }) {
  // A badge of 0 or less is not drawn. A `rightComponent` from the caller takes the badge's place.
  // `type` goes to both the row and the text, so that the two match.
  return (
    <TableItem
      size="medium"
      arrow
      type={type}
      rightComponent={badge > 0 && <Badge value={badge} borderColor="transparent" />}
      {...props}
    >
      {asRowText(children, { type })}
    </TableItem>
  );
}
TableLinkItem.displayName = 'TableItem.TableLinkItem';

/** A row that starts something, such as inviting. */
export function TableActionItem({
  icon = 'plus24',
  children,
  ...props
}: TableItemProps & { icon?: IconSource }) {
  // Greys the icon only; `disabled` itself still reaches the row with the other props.
  const tint = props.disabled ? 'supplementary' : 'action';
  // `first` is set by default, as for a row that opens its section; a caller that puts it further
  // down has to pass `first={false}`.
  return (
    <TableLinkItem
      first
      size="large"
      arrow={false}
      leftComponent={<CircleIcon source={icon} tint={tint} style={styles.flush} />}
      {...props}
    >
      {asRowText(children, { type: 'action', weight: 'bold' })}
    </TableLinkItem>
  );
}
TableActionItem.displayName = 'TableItem.TableActionItem';

/** The button across the end of a table; a destructive one unless told otherwise. */
export function TableButton({ style, ...props }: ActionButtonProps) {
  // `style` goes to the wrapper, which holds the side padding, and the other props go to the
  // button. A `type` among them replaces the destructive one.
  return (
    <View style={[styles.inset, style]}>
      <ActionButton type="table-destructive" {...props} />
    </View>
  );
}

interface TableFilterViewProps extends Pick<ViewProps, 'style' | 'children'> {
  label?: string;
  /**
   * Drawn only beside a label; without one the whole heading is left out.
   */
  icon?: IconSource;
}

/**
 * A titled group of toggles that wrap onto new lines. The label is both the visible heading and
 * the name of the group for screen readers.
 */
export function TableFilterView({ label, icon, style, children }: TableFilterViewProps) {
  const { backgroundColor } = useTheme().main;
  return (
    <View role="group" aria-label={label} style={[styles.filters, { backgroundColor }, style]}>
      {!!label && (
        <View style={styles.heading}>
          {!!icon && <Icon source={icon} tint="primary" />}
          <Header size="H4" color="primary">
            {label}
          </Header>
        </View>
      )}
      <View style={styles.toggles}>{children}</View>
    </View>
  );
}

/**
 * A toggle for one filter, announced as a checkbox. It does not flip by itself: the caller handles
 * the press and passes the new `selected`.
 */
export function TableFilterAction({
  selected = false,
  ...props
}: ActionButtonProps & { selected?: boolean }) {
  // The colour of the frame that fades in over the button. The frame is positioned absolutely, so
  // showing it does not move the content.
  const borderColor = useTheme().typography.ActionBlue;
  return (
    <ActionButton
      role="checkbox"
      aria-checked={selected}
      size="medium"
      type={selected ? 'primary-alt' : 'secondary'}
      childrenComponent={
        <Fade shown={selected} duration={120} style={[styles.frame, { borderColor }]} />
      }
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  flush: { marginLeft: 0 },
  inset: { paddingHorizontal: 16 },
  filters: { gap: 16, padding: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  toggles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  frame: { position: 'absolute', inset: 0, borderRadius: 8, borderWidth: 2 },
});
