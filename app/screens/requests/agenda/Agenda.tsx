import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useViewability } from '@/api';
import { useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { type ListHandle, MainViewStaticDataList, useMainViewInsets } from '@/Interface/MainView';
import { Fade } from '@/Interface/Motion';
import { Navigate } from '@/navigation';

import { CardRequestPlaceholder } from '../card/CardRequest';
import { RequestsListItem } from '../card/RequestsListItem';
import { useHasFilters } from '../filters/FilterBar';
import { requestDisplayStyle } from '../slices';
import { AgendaEmptyState } from './AgendaEmptyState';
import { AgendaHeader, agendaHeaderHeight } from './AgendaHeader';
import type { AgendaName } from './sources';
import { UnscheduledLink } from './UnscheduledLink';
import { type AgendaState, useAgenda } from './useAgenda';
import { useFolding } from './useFolding';
import { addDays, addWeeks, mondayOf, nameDay, nameWeek } from './weeks';

/** Help requests by the day or the week, under a strip of days. */
export function Agenda({ name }: { name: AgendaName }) {
  const { repeatId, startDate } = useRouteParams<'RequestsAgenda'>();
  // Another series, or none, starts at its own day.
  return <AgendaContent key={`${repeatId} ${startDate?.getTime()}`} name={name} />;
}

function AgendaContent({ name }: { name: AgendaName }) {
  const agenda = useAgenda(name);
  const { list, week, showWeek } = agenda;
  const { unfold, ...folding } = useFolding();
  const seenMarking = useViewability({ itemType: 'Requests' });
  const height = agendaHeaderHeight(useHasFilters(name));
  const isAway = week !== mondayOf();

  const rows = useRef<ListHandle>(null);
  const look = requestDisplayStyle.useSelector();
  useEffect(() => {
    unfold();
    rows.current?.scrollToOffset({ offset: 0, animated: false });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- for each new list, and each new look
  }, [list.cacheName, look]);

  return (
    <View style={styles.agenda}>
      <AgendaHeader name={name} agenda={agenda} folding={{ ...folding, unfold }} height={height} />
      <MainViewStaticDataList
        {...seenMarking}
        ref={rows}
        skipHeader
        list={list}
        reloadData={agenda.reload}
        data={list.data}
        ItemComponent={RequestsListItem}
        ItemPlaceholderComponent={CardRequestPlaceholder}
        onPress={({ _id }) => Navigate.to('Request', { _id })}
        onScroll={folding.onScroll}
        ListHeaderComponent={
          <>
            {name === 'scheduledRequests' && <UnscheduledLink />}
            <Step agenda={agenda} direction="Left" />
          </>
        }
        ListFooterComponent={
          list.total < 0 || list.hasNextPage ? undefined : (
            <>
              <Step agenda={agenda} direction="Right" />
              {isAway && <View style={styles.buttonRoom} />}
            </>
          )
        }
        emptyState={<AgendaEmptyState name={name} agenda={agenda} />}
        contentContainerStyle={{ paddingTop: height }}
        refreshControlProps={{ progressViewOffset: height }}
      />
      <TodayButton shown={isAway} onPress={() => showWeek(mondayOf())} />
    </View>
  );
}

/** The way to the day or week before or after. */
function Step({ agenda, direction }: { agenda: AgendaState; direction: 'Left' | 'Right' }) {
  const { day, week, showDay, showWeek } = agenda;
  const by = direction === 'Left' ? -1 : 1;
  const arrow = <Icons.Arrow direction={direction} color="ActionBlue" />;
  const side = direction === 'Left' ? { leftComponent: arrow } : { rightComponent: arrow };
  return (
    <Button
      size="Tiny"
      {...side}
      onPress={() => (day ? showDay(addDays(day, by)) : showWeek(addWeeks(week, by)))}
      style={[styles.step, direction === 'Right' && styles.next]}
    >
      {day ? nameDay(addDays(day, by)) : nameWeek(addWeeks(week, by))}
    </Button>
  );
}

function TodayButton({ shown, onPress }: { shown: boolean; onPress: () => void }) {
  const { bottomContentInset } = useMainViewInsets();
  return (
    <Fade
      shown={shown}
      duration={120}
      hiddenScale={0.95}
      style={[styles.today, { bottom: bottomContentInset + 12 }]}
    >
      <Button size="Small" variant="Quaternary" onPress={onPress}>
        {__('profile.my_time.jump_to_today.week')}
      </Button>
    </Fade>
  );
}

const styles = StyleSheet.create({
  agenda: { flex: 1 },
  step: { alignSelf: 'flex-start', marginHorizontal: 16, marginBottom: 12 },
  next: { alignSelf: 'flex-end' },
  buttonRoom: { height: 48 },
  today: { position: 'absolute', alignSelf: 'center' },
});
