/*
 * Shows a calendar of hours above the list of entries behind them, by week or by quarter. The
 * chosen view lives in the store, while Periods holds the offset and the selected slot. A swipe or
 * tap in the Calendar changes that state, which sets the range the list is fetched for and returns
 * to the Calendar as props. The summary depends on view and offset alone, so selecting a slot
 * narrows the list but leaves the bars as they are.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDataFetch } from '@/api';
import { useBackToFocusEffect, useNow } from '@/hooks';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { ReturnButton, ReturnButtonRoom, useFolding } from '@/Interface/FoldingHeader';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { MainView, MainViewStaticDataList } from '@/Interface/MainView';
import { TalkingState } from '@/Interface/States';

import { Calendar, type CalendarHandle } from './Calendar';
import { myTimeList } from './data';
import { MyTimeTitle } from './MyTimeTitle';
import { kinds, type PeriodKind, rangeOf, slotsOf } from './periods';
import { sectionsOf, timeRows } from './rows';
import { myTimeCalendarView } from './slices';
import { useSummary } from './useSummary';

/** The hours that the person has helped, by week or by quarter. */
export function MyTime() {
  const view = myTimeCalendarView.useSelector();
  const { setView } = myTimeCalendarView.useActions();
  const names = { Weekly: __('profile.my_time.weekly'), Monthly: __('profile.my_time.monthly') };

  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        variant="LargeTall"
        leftComponent="Back"
        titleComponent={<MyTimeTitle />}
        rightComponent={
          <ContextMenu trigger={<StackHeaderAction bold>{names[view]}</StackHeaderAction>}>
            {(['Weekly', 'Monthly'] as const).map((option) => (
              <ContextMenuItem
                key={option}
                aria-current={option === view}
                variant={option === view ? 'Action' : 'Default'}
                rightComponent={option === view && <Icons.Checkmark />}
                onPress={() => setView(option)}
              >
                {names[option]}
              </ContextMenuItem>
            ))}
          </ContextMenu>
        }
      />
      <Periods key={view} view={view} />
    </MainView>
  );
}

// The screen draws its own StackHeader, so the navigator's header is turned off.
MyTime.navigationOptions = () => ({ headerShown: false });

/**
 * MyTime passes the view as the key, so a switch mounts this anew at the present period with
 * nothing selected. Otherwise an offset of -2 weeks would be read as -2 quarters.
 */
function Periods({ view }: { view: PeriodKind }) {
  const calendar = useRef<CalendarHandle>(null);
  const [offset, setOffset] = useState(0);
  const [selected, setSelected] = useState<string>();
  const { summary, isLoading, reload } = useSummary(view, offset);

  const now = useNow();
  const { startOf, slots, unit } = kinds[view];
  // The summary is left out because only the slot's start is needed here, not its hours.
  const slot = slotsOf(view, now, offset).find(({ key }) => key === selected);
  // A selected slot gives a range of one unit from its start; otherwise the range covers all the
  // slots of the period.
  const range = slot ? rangeOf(slot.start, 1, unit) : rangeOf(startOf(now, offset), slots, unit);
  const list = useDataFetch(myTimeList, range);
  const folding = useFolding(list.cacheName);
  useBackToFocusEffect(() => void list.fetch({ reload: true, background: true }));

  // Handed to the rows. The list and the summary are fetched separately, so reloading just one
  // could leave entries and bars in disagreement.
  function reloadAll() {
    void list.fetch({ reload: true, background: true });
    reload();
  }
  // Ends the translation keys of the empty state, as in title_week. The const assertion keeps the
  // literal type, so the composed keys stay narrower than a plain string.
  const empty = `${slot ? unit : view === 'Weekly' ? 'week' : 'quarter'}` as const;
  // The spinner shows only while there is no summary at all, so a reload keeps the old bars in
  // sight. The footer makes room for the return button only away from the present period, once the
  // total is not negative and no further page remains.
  return (
    <View style={styles.periods}>
      <Calendar
        ref={calendar}
        folding={folding.header}
        {...{ view, offset, summary, selected }}
        isLoading={isLoading && !summary}
        onSelect={setSelected}
        onMove={(next) => {
          setOffset(next);
          // The selected key belongs to the period being left, so it is cleared together with the
          // move.
          setSelected(undefined);
        }}
      />
      <MainViewStaticDataList
        {...folding.list}
        list={list}
        {...timeRows(sectionsOf(list.data, now), reloadAll)}
        ListFooterComponent={
          offset === 0 || list.total < 0 || list.hasNextPage ? undefined : <ReturnButtonRoom />
        }
        emptyState={
          <TalkingState title={__(`profile.my_time.empty_state.title_${empty}`)}>
            {__(`profile.my_time.empty_state.body_${empty}`)}
          </TalkingState>
        }
      />
      <ReturnButton list={list} shown={offset !== 0} onPress={() => calendar.current?.showToday()}>
        {view === 'Weekly'
          ? __('profile.my_time.jump_to_today.week')
          : __('profile.my_time.jump_to_today.quarter')}
      </ReturnButton>
    </View>
  );
}

const styles = StyleSheet.create({ periods: { flex: 1 } });
