/*
 * Lists the requests of one day or one week, with a header above, a step to the neighbouring day
 * or week at either end, and a button back to the current week. One state object from useAgenda
 * drives it all and is handed down to the header, the steps and the empty state. They call showDay
 * or showWeek on it, the new day or week asks for another list, and everything redraws from that.
 */
import { StyleSheet, View } from 'react-native';

import { useViewability } from '@/api';
import { useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ReturnButton, ReturnButtonRoom, useFolding } from '@/Interface/FoldingHeader';
import { Icons } from '@/Interface/Icons';
import { MainViewStaticDataList } from '@/Interface/MainView';
import { Navigate } from '@/navigation';

import { CardRequestPlaceholder } from '../card/CardRequest';
import { RequestsListItem } from '../card/RequestsListItem';
import { requestDisplayStyle } from '../slices';
import { AgendaEmptyState } from './AgendaEmptyState';
import { AgendaHeader } from './AgendaHeader';
import type { AgendaName } from './sources';
import { UnscheduledLink } from './UnscheduledLink';
import { type AgendaState, useAgenda } from './useAgenda';
import { addDays, addWeeks, mondayOf, nameDay, nameWeek } from './weeks';

/** Help requests by the day or the week, under a strip of days. */
export function Agenda({ name }: { name: AgendaName }) {
  // The key remounts the content when the series or the start time changes. That is needed because
  // useAgenda reads startDate and repeatId into its state on the first render only. The time is
  // compared as a number, so a new Date object with the same moment keeps the chosen day.
  const { repeatId, startDate } = useRouteParams<'RequestsAgenda'>();
  // Another series, or none, starts at its own day.
  return <AgendaContent key={`${repeatId} ${startDate?.getTime()}`} name={name} />;
}

function AgendaContent({ name }: { name: AgendaName }) {
  // The chosen day and week live in this one call. Children get the result as a prop, since a
  // second call would hold a day and week of its own.
  const agenda = useAgenda(name);
  const { list, week, showWeek } = agenda;
  const look = requestDisplayStyle.useSelector();
  const folding = useFolding(`${list.cacheName} ${look}`);
  const seenMarking = useViewability({ itemType: 'Requests' });
  // Weeks are compared by their Mondays, so choosing another day of the current week does not
  // bring up the button.
  const isAway = week !== mondayOf();

  // The footer waits until the total is known and the last page is loaded, so that the step
  // onwards does not stand below an unfinished list.
  return (
    <View style={styles.agenda}>
      <AgendaHeader name={name} agenda={agenda} folding={folding.header} />
      <MainViewStaticDataList
        {...seenMarking}
        {...folding.list}
        list={list}
        reloadData={agenda.reload}
        data={list.data}
        ItemComponent={RequestsListItem}
        ItemPlaceholderComponent={CardRequestPlaceholder}
        onPress={({ _id }) => Navigate.to('Request', { _id })}
        ListHeaderComponent={
          <>
            {name === 'scheduledRequests' && <UnscheduledLink count={agenda.withoutDay} />}
            <Step agenda={agenda} direction="Left" />
          </>
        }
        ListFooterComponent={
          list.total < 0 || list.hasNextPage ? undefined : (
            <>
              <Step agenda={agenda} direction="Right" />
              {isAway && <ReturnButtonRoom />}
            </>
          )
        }
        emptyState={
          <>
            {/* Nobody is to stand behind the button, even before a scroll. */}
            <AgendaEmptyState name={name} agenda={agenda} />
            {isAway && <ReturnButtonRoom />}
          </>
        }
      />
      <ReturnButton list={list} shown={isAway} onPress={() => showWeek(mondayOf())}>
        {__('profile.my_time.jump_to_today.week')}
      </ReturnButton>
    </View>
  );
}

/** The way to the day or week before or after. */
function Step({ agenda, direction }: { agenda: AgendaState; direction: 'Left' | 'Right' }) {
  // The label and the press work out the same target, a day away if a day is chosen and otherwise
  // a week. From Sunday 2024-01-14, "Right" leads to 2024-01-15, and showDay then moves the week
  // to that Monday too.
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

/**
 * In the button's style array next comes after step, so its alignSelf wins and the step onwards
 * sits at the right.
 */
const styles = StyleSheet.create({
  agenda: { flex: 1 },
  step: { alignSelf: 'flex-start', marginHorizontal: 16, marginBottom: 12 },
  next: { alignSelf: 'flex-end' },
});
