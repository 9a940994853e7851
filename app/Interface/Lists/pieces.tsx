/*
 * Supplies the plain building blocks of the older screens: ground, grouped rows, gaps, titles and
 * labelled sections. They keep no state and do not call one another. Those with styles of their
 * own read them from `themed`, which follows the theme and also sets the space around each block.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { __ } from '@/i18n';
import { Body, CircleIcon, Header } from '@/Interface/Legacy';
import { MainView } from '@/Interface/MainView';
import { createStyles, useStyles } from '@/Interface/Theme';
import { useRootBottomMargin } from '@/navigation';
import { accessibilityScale, injectProps } from '@/utils';

interface AppViewProps extends ViewProps {
  table?: boolean;
  /** Leaves no room for the tab bar. */
  noMargin?: boolean;
}

/** The older ground of a screen. New code takes `MainView`. */
export function AppView({ noMargin, style, ...props }: AppViewProps) {
  // Read even when `noMargin` is set, because a hook has to run on each draw.
  const margin = useRootBottomMargin();
  return (
    <MainView
      {...props}
      style={[{ overflow: 'hidden', paddingBottom: noMargin ? 0 : margin }, style]}
    />
  );
}

/** Rows in a band, with lines between them. */
export function ListGroup({ title, children }: { title?: string; children?: ReactNode }) {
  const styles = useStyles(themed);
  // `toArray` drops null and booleans, so a last child left out by a condition does not leave a
  // line under the row before it. Three rows get `borderBottom` true, true and false; the band
  // draws its own outer lines.
  const rows = Children.toArray(children);
  return (
    <>
      <Body role="heading" aria-level={2} weight="bold" color="secondary" style={styles.groupTitle}>
        {title}
      </Body>
      <View style={styles.group}>
        {rows.map((row, index) => injectProps(row, { borderBottom: index < rows.length - 1 }))}
      </View>
    </>
  );
}

export function ListSeparator() {
  return <View style={useStyles(themed).separator} />;
}

interface ListTitleProps {
  title?: string;
  description?: string;
  marginTop?: boolean;
}

export function ListTitle({ title, description, marginTop }: ListTitleProps) {
  const styles = useStyles(themed);
  // Comes after the hook, whose call must not depend on the properties. Without this check the
  // bottom line would stand there with no text above it.
  if (!title && !description) return null;
  return (
    <View style={[styles.title, { marginTop: marginTop ? 25 : 6 }]}>
      <Header role="heading" aria-level={2} size="H4">
        {title}
      </Header>
      <Body color="secondary">{description}</Body>
    </View>
  );
}

interface SectionProps extends Pick<ViewProps, 'style' | 'children'> {
  label?: string;
  first?: boolean;
  /** Puts a plus button beside the label. */
  onPress?: () => void;
  /** Drawn last in the label's row. */
  leftComponent?: ReactNode;
}

export function Section({ label, first, onPress, leftComponent, style, children }: SectionProps) {
  const styles = useStyles(themed);
  const gap = onPress ? 20 : 10;
  // `leftComponent` shows only along with a label or a plus button. The press event is dropped, so
  // `onPress` is called with no argument. Two sections in a row stand 32 points apart: 16 below
  // the first and 16 above the second, unless that one is marked `first`.
  return (
    <View style={[styles.section, !first && styles.later, style]}>
      {!!(label || onPress) && (
        <View style={[styles.heading, !!children && { marginBottom: gap }]}>
          <View style={styles.label}>
            <Header role="heading" aria-level={2} size="H4" color="primary">
              {label}
            </Header>
          </View>
          {onPress && (
            <CircleIcon
              source="plus24"
              aria-label={__('system.add')}
              onPress={() => onPress()}
              style={styles.plus}
            />
          )}
          {leftComponent}
        </View>
      )}
      {children}
    </View>
  );
}

/**
 * The negative margins of `plus` let the button be up to 14 points taller than the label without
 * making the row higher.
 */
const themed = createStyles(({ theme: { main } }) => ({
  groupTitle: { marginHorizontal: 16, marginBottom: 8 },
  group: {
    marginBottom: 32,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: main.darkBorderColor,
    backgroundColor: main.backgroundColor,
  },
  separator: { height: 50 },
  title: {
    gap: 8,
    marginHorizontal: 15,
    paddingTop: 4,
    paddingBottom: 24,
    borderBottomWidth: 1,
    borderColor: main.borderColor,
  },
  section: { marginBottom: 16 },
  later: { marginTop: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  label: { flex: 1, minHeight: accessibilityScale(27), marginHorizontal: 16 },
  plus: { marginTop: -6, marginBottom: -8 },
}));
