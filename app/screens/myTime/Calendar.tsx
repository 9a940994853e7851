import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDimensions } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Label } from '@/Interface/Label';
import { SnapList, type SnapListHandle } from '@/Interface/SnapList';
import { Surface } from '@/Interface/Surface';

import { Bars, Stats } from './Bars';
import { type DurationSummary, kinds, type PeriodKind, slotsOf } from './periods';

/** Pages on each side of the middle one. */
const REACH = 50;
/** So near to an end, the pages are laid out anew around the present one. */
const EDGE = 20;
const MARGIN = 16;

export interface CalendarHandle {
  showToday: () => void;
}

interface CalendarProps {
  ref?: Ref<CalendarHandle>;
  view: PeriodKind;
  /** Periods from the present one. */
  offset: number;
  onMove: (offset: number) => void;
  summary?: DurationSummary | null;
  selected?: string;
  onSelect: (key?: string) => void;
}

/** The hours of a week or quarter, between its neighbours. */
export function Calendar({ ref, view, offset, onMove, summary, ...choice }: CalendarProps) {
  const { selected, onSelect } = choice;
  const pageWidth = useDimensions().width - 2 * MARGIN;
  const pager = useRef<SnapListHandle>(null);
  const [middle, setMiddle] = useState(0);
  useLayoutEffect(() => pager.current?.scrollToPage(REACH), [middle]);

  useImperativeHandle(ref, () => ({
    showToday() {
      setMiddle(0);
      pager.current?.scrollToPage(REACH);
      onMove(0);
    },
  }));

  function settle(page: number) {
    const reached = middle - REACH + page;
    if (reached !== offset) onMove(reached);
    if (page < EDGE || page > 2 * REACH - EDGE) setMiddle(reached);
  }

  const { startOf, labelOf, slotFormat } = kinds[view];
  const slots = slotsOf(view, offset, summary);
  const chosen = slots.find(({ key }) => key === selected);
  return (
    <View style={styles.calendar}>
      <View style={styles.heading}>
        <Label variant="AlmostBlack" size="Medium">
          {chosen ? chosen.start.format(slotFormat) : labelOf(startOf(offset))}
        </Label>
        {!!chosen && (
          <Button size="Tiny" variant="Quaternary" onPress={() => onSelect()}>
            {view === 'Weekly' ? __('system.show_week') : __('system.show_quarter')}
          </Button>
        )}
      </View>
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
              slots={slotsOf(view, item, summary)}
              barHeight={view === 'Weekly' ? 36 : 48}
              selected={selected}
              onPress={(key) => onSelect(key === selected ? undefined : key)}
            />
          )}
        />
        <Stats slots={slots} />
      </Surface>
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: { marginHorizontal: MARGIN, marginBottom: 20, gap: 8 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 32,
  },
  card: { paddingTop: 12, borderRadius: 12 },
});
