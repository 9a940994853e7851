import { StackActions } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useDataFetch } from '@/api';
import { useBackToFocusEffect } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { MainView, MainViewStaticDataList, useOwnScrollValue } from '@/Interface/MainView';
import { Fade } from '@/Interface/Motion';
import { type ScreenProps, useTabBarHeight } from '@/navigation';
import { CardRequestPlaceholder } from '@/screens/requests';

import { Calendar, type CalendarHandle } from './Calendar';
import { myTimeList } from './data';
import { MyTimeTitle } from './MyTimeTitle';
import { kinds, type PeriodKind, rangeOf, slotsOf } from './periods';
import { sectionsOf, TimeSection, withReload } from './rows';
import { myTimeCalendarView } from './slices';
import { TimeRow } from './TimeRow';
import { useSummary } from './useSummary';

/** The hours that the person has helped, by week or by quarter. */
export function MyTime({ navigation }: ScreenProps<'MyTime'>) {
  const view = myTimeCalendarView.useSelector();
  const { setView } = myTimeCalendarView.useActions();
  const scrollValue = useOwnScrollValue();
  const names = { Weekly: __('profile.my_time.weekly'), Monthly: __('profile.my_time.monthly') };

  return (
    <MainView animatedValue={scrollValue}>
      <StackHeader
        alwaysShowTitle
        variant="LargeTall"
        leftComponent="Back"
        animatedValue={scrollValue}
        titleComponent={
          <MyTimeTitle
            route="MyTime"
            onReplace={(route) => navigation.dispatch(StackActions.replace(route))}
          />
        }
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
      <Periods key={view} view={view} scrollValue={scrollValue} />
    </MainView>
  );
}

MyTime.navigationOptions = () => ({ headerShown: false });

interface PeriodsProps {
  view: PeriodKind;
  scrollValue: ReturnType<typeof useOwnScrollValue>;
}

function Periods({ view, scrollValue }: PeriodsProps) {
  const calendar = useRef<CalendarHandle>(null);
  const [offset, setOffset] = useState(0);
  const [selected, setSelected] = useState<string>();
  const { summary, reload } = useSummary(view, offset);

  const { startOf, slots, unit } = kinds[view];
  const slot = slotsOf(view, offset).find(({ key }) => key === selected);
  const range = slot ? rangeOf(slot.start, 1, unit) : rangeOf(startOf(offset), slots, unit);
  const list = useDataFetch(myTimeList, range);
  useBackToFocusEffect(() => void list.fetch({ reload: true, background: true }));

  function reloadAll() {
    void list.fetch({ reload: true, background: true });
    reload();
  }
  const empty = `${slot ? unit : view === 'Weekly' ? 'week' : 'quarter'}` as const;
  const bottom = useTabBarHeight() - 16;
  return (
    <>
      <MainViewStaticDataList
        list={list}
        animatedValue={scrollValue}
        sections={withReload(sectionsOf(list.data), reloadAll)}
        SectionComponent={TimeSection}
        ItemComponent={TimeRow}
        ItemPlaceholderComponent={CardRequestPlaceholder}
        ListHeaderComponent={
          <Calendar
            ref={calendar}
            {...{ view, offset, summary, selected }}
            onSelect={setSelected}
            onMove={(next) => {
              setOffset(next);
              setSelected(undefined);
            }}
          />
        }
        emptyState={{
          illustration: <Illustration.Cat />,
          title: __(`profile.my_time.empty_state.title_${empty}`),
          body: __(`profile.my_time.empty_state.body_${empty}`),
        }}
      />
      <Fade shown={offset !== 0} duration={120} style={[styles.today, { bottom }]}>
        <Button size="Small" variant="Quaternary" onPress={() => calendar.current?.showToday()}>
          {view === 'Weekly'
            ? __('profile.my_time.jump_to_today.week')
            : __('profile.my_time.jump_to_today.quarter')}
        </Button>
      </Fade>
    </>
  );
}

const styles = StyleSheet.create({
  today: { position: 'absolute', alignSelf: 'center', margin: 8 },
});
