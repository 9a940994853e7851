/*
 * Shows the hours of one period at a time and lets the user swipe through 101 pages, a window that
 * is moved whenever an end comes near. The parent owns the offset and the selection: swipes go out
 * through onMove and taps through onSelect, and both return as props. Only the period on the
 * middle page is kept here. The heading and the figures follow the offset, while each page works
 * out its slots from its own period.
 */
import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useDimensions, useNow } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { type Folding, FoldingHeader } from '@/Interface/FoldingHeader';
import { Label } from '@/Interface/Label';
import { ActivitySpinner } from '@/Interface/Loading';
import { Fade } from '@/Interface/Motion';
import { SnapList, type SnapListHandle } from '@/Interface/SnapList';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { withCapital } from '@/utils';

import { Bars, Stats } from './Bars';
import { type DurationSummary, kinds, type PeriodKind, slotsOf } from './periods';

/** Pages on each side of the middle one. */
const REACH = 50;
/** So near to an end, the pages are laid out anew around the present one. */
const EDGE = 20;
/**
 * Used for both the card's margins and the page width, which must agree for a page to fill the
 * card.
 */
const MARGIN = 16;

export interface CalendarHandle {
  showToday: () => void;
}

interface CalendarProps {
  ref?: Ref<CalendarHandle>;
  folding: Folding['header'];
  view: PeriodKind;
  /** Periods from the present one. */
  offset: number;
  onMove: (offset: number) => void;
  summary?: DurationSummary;
  /** The first answer is still on its way. */
  isLoading: boolean;
  selected?: string;
  /**
   * Called without a key to clear the selection.
   */
  onSelect: (key?: string) => void;
}

/** The hours of a week or quarter, between its neighbours. */
export function Calendar(props: CalendarProps) {
  const { ref, folding, view, offset, onMove, summary, isLoading, selected, onSelect } = props;
  const { backgroundColor } = useTheme().surface.HighElevated;
  const pageWidth = useDimensions().width - 2 * MARGIN;
  const pager = useRef<SnapListHandle>(null);
  // The offset on page REACH; page p shows middle - REACH + p, so at 0 page 49 holds the previous
  // period.
  const [middle, setMiddle] = useState(0);
  // Moving the middle changes what every page shows, so the list returns to the centre before the
  // screen is painted. Settling on page 19 with a middle of 0 reaches -31; the middle becomes -31,
  // and page 50 then shows that same period.
  useLayoutEffect(() => pager.current?.scrollToPage(REACH), [middle]);

  useImperativeHandle(ref, () => ({
    showToday() {
      setMiddle(0);
      // Needed when the middle is already 0: the state does not change then, and the effect above
      // does not run.
      pager.current?.scrollToPage(REACH);
      onMove(0);
    },
  }));

  function settle(page: number) {
    const reached = middle - REACH + page;
    // Reporting an unchanged offset would make MyTime drop the selection for nothing.
    if (reached !== offset) onMove(reached);
    // Pages 20 to 80 leave the window alone; 19 or 81 moves it.
    if (page < EDGE || page > 2 * REACH - EDGE) setMiddle(reached);
  }

  const now = useNow();
  const { startOf, labelOf, slotFormat } = kinds[view];
  const slots = slotsOf(view, now, offset, summary);
  // A selected key outside this period finds nothing, so the heading names the whole period and
  // the button to clear the selection is hidden.
  const chosen = slots.find(({ key }) => key === selected);
  return (
    <FoldingHeader
      folding={folding}
      label={
        <Label variant="AlmostBlack" size="Medium">
          {withCapital(chosen ? chosen.start.format(slotFormat) : labelOf(startOf(now, offset)))}
        </Label>
      }
      action={
        !!chosen && (
          <Button size="Tiny" variant="Quaternary" onPress={() => onSelect()}>
            {view === 'Weekly' ? __('system.show_week') : __('system.show_quarter')}
          </Button>
        )
      }
    >
      <Surface variant="HighElevated" style={styles.card}>
        <SnapList
          ref={pager}
          data={Array.from({ length: 2 * REACH + 1 }, (_, page) => middle - REACH + page)}
          keyExtractor={(item) => item}
          initialPage={REACH}
          pageWidth={pageWidth}
          inset={0}
          onSettle={settle}
          renderPage={(item) => (
            <Bars
              slots={slotsOf(view, now, item, summary)}
              barHeight={view === 'Weekly' ? 36 : 48}
              selected={selected}
              onPress={(key) => onSelect(key === selected ? undefined : key)}
              style={styles.bars}
            />
          )}
        />
        <Stats slots={slots} />
        <Fade shown={isLoading} duration={200} style={[styles.cover, { backgroundColor }]}>
          <ActivitySpinner />
        </Fade>
      </Surface>
    </FoldingHeader>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: MARGIN, paddingTop: 12, borderRadius: 12 },
  // Beside the bars there is room for a browser's buttons.
  bars: { paddingHorizontal: 24 },
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
});
