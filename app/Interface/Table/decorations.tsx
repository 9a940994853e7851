import { Children, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { __ } from '@/i18n';
import { useLayoutParams, useScrollFade } from '@/Interface/Header';
import { Body, Header } from '@/Interface/Legacy';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { HEADER_SCROLL_DISTANCE } from '@/Interface/MainView';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { TableItem, type RowPlace } from './TableItem';
import type { TableItemTextProps } from './TableItemText';

type BoxProps = Pick<ViewProps, 'style' | 'children'>;

interface TableHeaderProps extends BoxProps {
  /** Its colour reaches upwards, for when the screen is pulled down. */
  first?: boolean;
  /**
   * On unless set to false, which gives the larger H1.
   */
  small?: boolean;
}

export function TableHeader({ first, small = true, style, children }: TableHeaderProps) {
  const styles = useStyles(themed);
  const { foreground } = useTheme().tableView.tableHeader;
  const { animatedValue } = useLayoutParams();
  // The hook runs on every render, as hooks must, but its style is used only where the layout
  // supplies an `animatedValue`.
  const fade = useScrollFade(animatedValue, 0.7 * HEADER_SCROLL_DISTANCE, 0);

  return (
    <View style={[styles.header, style]}>
      {first && <View style={styles.overscroll} />}
      <Animated.View style={animatedValue && fade}>
        {typeof children === 'string' ? (
          <Header role="heading" size={small ? 'H2' : 'H1'} color={foreground}>
            {children}
          </Header>
        ) : (
          children
        )}
      </Animated.View>
    </View>
  );
}
TableHeader.displayName = 'TableHeader';

interface TableDividerProps extends BoxProps {
  /** A larger caption. */
  large?: boolean;
  /** Less room above. */
  small?: boolean;
  tiny?: boolean;
  /**
   * Like `required`, it shows only beside a caption that is plain text; other children have to
   * draw their own mark.
   */
  optional?: boolean;
  required?: boolean;
  error?: boolean;
  dark?: boolean;
  line?: boolean;
  rightComponent?: ReactNode;
}

/** The room above a section, with its caption if it has one. */
export function TableDivider(props: TableDividerProps) {
  const { large, small, tiny, optional, required, error, dark, children } = props;
  const styles = useStyles(themed);
  // `tiny` wins over `small`: 16 above, else 24, else 32. A tiny divider therefore keeps its 16
  // when a note before it makes it small too. The 8 below only parts a caption from its section,
  // so a divider without one adds nothing there.
  const padding = {
    paddingTop: tiny ? 16 : small ? 24 : 32,
    paddingBottom: Children.toArray(children).length > 0 ? 8 : 0,
  };
  // The first that applies wins: a large caption in error is red-flagged as "error", and a large
  // dark one still takes "title".
  const color = error ? 'error' : large ? 'title' : dark ? 'black' : 'secondary';
  const look = { weight: 'bold', size: large ? 'large' : 'regular', color };

  return (
    <View style={[styles.divider, padding, props.style]}>
      {props.line && <TableLine style={styles.lineAboveCaption} />}
      <View style={styles.captionRow}>
        <View style={styles.caption}>
          {typeof children === 'string' ? (
            <Body {...look} role="heading" aria-level={2}>
              {children}
              {optional && (
                <Body {...look} color={error ? 'error' : 'supplementary'}>
                  {` (${__('system.optional')})`}
                </Body>
              )}
              {required && ' *'}
            </Body>
          ) : (
            children
          )}
        </View>
        {props.rightComponent}
      </View>
    </View>
  );
}
TableDivider.displayName = 'TableDivider';

/**
 * `style` comes last, so a caller can shift the line or change its look.
 */
export function TableLine({ style }: Pick<ViewProps, 'style'>) {
  return <View style={[useStyles(themed).line, style]} />;
}

interface TableNoteProps extends Omit<TableItemTextProps, 'type' | 'optional' | 'bullet'> {
  /**
   * Also makes the note an alert for screen readers. Colour and role stand before the spread
   * props, so a caller can replace either.
   */
  error?: boolean;
  smallBottomMargin?: boolean;
}

/** The small print under a section. */
export function TableNote({ error, smallBottomMargin, style, ...props }: TableNoteProps) {
  const styles = useStyles(themed);
  return (
    <Body
      size="small"
      color={error ? 'error' : 'secondary'}
      role={error ? 'alert' : undefined}
      {...props}
      style={[styles.note, { paddingBottom: smallBottomMargin ? 8 : 32 }, style]}
    />
  );
}
TableNote.displayName = 'TableNote';

/**
 * Hands its place on to `TableItem`, so that a loading section gets the same rounded ends as a
 * loaded one.
 */
export function TableItemPlaceholder(props: RowPlace & Pick<ViewProps, 'style'>) {
  const styles = useStyles(themed);
  // In the dark theme the stronger shade is the row's own colour.
  const isLight = useTheme().name !== 'dark';
  return (
    <TableItem {...props}>
      <PlaceholderContainer dark={isLight} style={styles.placeholder}>
        <Placeholder style={styles.bar} />
      </PlaceholderContainer>
    </TableItem>
  );
}
// The part "TableItem" makes `arrangeChildren` treat it as a row; without it, it would part its
// neighbours.
TableItemPlaceholder.displayName = 'TableItem.TableItemPlaceholder';

/**
 * `overscroll` rests on the header's upper edge through `bottom: '100%'`, outside the header's own
 * box, so it takes no room in the layout.
 */
const themed = createStyles(({ theme: { tableView }, dimensions }) => ({
  header: { paddingHorizontal: 16, backgroundColor: tableView.tableHeader.background },
  overscroll: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: '100%',
    height: dimensions.height,
    backgroundColor: tableView.tableHeader.background,
  },
  divider: { paddingHorizontal: 16 },
  captionRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  caption: { flex: 1 },
  line: { height: 1, backgroundColor: tableView.tableItemRounded.border },
  lineAboveCaption: { marginTop: -4, marginBottom: 16 },
  note: { paddingTop: 4, paddingLeft: 16, paddingRight: 40 },
  placeholder: { paddingVertical: 4 },
  bar: { width: '60%', height: 23 },
}));
