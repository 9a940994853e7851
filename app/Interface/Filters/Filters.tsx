/*
 * Lays out a filter screen: a scrolling list of sections above a footer with an apply and a reset
 * button. The choices come in through props and leave through `onApply` and `onReset`. The
 * children are put into one flat array first, so the places of the headers among them can be
 * handed to the scroll view as sticky indices.
 */
import { Children, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import type { ScrollValue } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Loading } from '@/Interface/Loading';
import { MainViewScroll } from '@/Interface/MainView';
import { useFootBar } from '@/Interface/Snackbar';
import { createStyles, useStyles } from '@/Interface/Theme';
import { FiltersSectionHeader } from './sections';

export interface FiltersProps {
  /** Section headers and containers, as a flat list. */
  children?: ReactNode;
  animatedValue?: ScrollValue;
  loading?: boolean;
  filtersCount?: number;
  canApply?: boolean;
  onApply?: () => void;
  onReset?: () => void;
}

/** The body of a filter screen. The screen keeps the choice; this only shows it. */
export function Filters({
  children,
  animatedValue,
  loading,
  filtersCount = 0,
  canApply = false,
  onApply,
  onReset,
}: FiltersProps) {
  const styles = useStyles(themed);
  const onLayout = useFootBar();
  // This return must stay below the hooks above, which have to run in the same order on each
  // render.
  if (loading) return <Loading style={styles.sheet} />;

  // Null and plain text are dropped before counting, so the indices match the children that are
  // drawn: header, container, null, header, container gives headers at 0 and 2. A header inside a
  // fragment or another component isn't found, as only the type of the direct child is compared.
  const sections = Children.toArray(children).filter(isValidElement);
  const headers = sections.flatMap(({ type }, index) =>
    type === FiltersSectionHeader ? [index] : [],
  );

  return (
    <View style={styles.sheet}>
      <MainViewScroll
        animatedValue={animatedValue}
        stickyHeaderIndices={headers}
        style={styles.sheet}
      >
        {sections}
      </MainViewScroll>
      <View onLayout={onLayout} style={styles.footer}>
        <Button
          variant="Primary"
          rightComponent={<Icons.Checkmark />}
          disabled={!canApply}
          onPress={onApply}
        >
          {__('form.filter.apply_filters', { count: filtersCount })}
        </Button>
        <Button variant="Cancel" disabled={filtersCount === 0} onPress={onReset}>
          {__('system.reset')}
        </Button>
      </View>
    </View>
  );
}

const themed = createStyles(({ theme, insets }) => ({
  sheet: { flex: 1, backgroundColor: theme.main.alternateBackgroundColor },
  footer: {
    gap: 8,
    padding: 16,
    paddingBottom: 16 + insets.bottom,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: theme.main.lightBorderColor,
  },
}));
