import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useDataFetch } from '@/api';
import { usePrevious, useRouteParams, useUpdateEffect } from '@/hooks';
import { dayKey } from '@/Interface/Calendar';
import type { RouteParams } from '@/navigation';

import { useRequestFilter } from '../slices';
import { agendaList, type AgendaName } from './sources';
import { useDayStatuses } from './useDayStatuses';
import { addDays, addWeeks, mondayOf, spanOf } from './weeks';

/** How many weeks on either side have coloured days, so that a swipe finds them there. */
const WEEKS_AROUND = 3;

/** One day or one week of requests, and the state of all days around it. */
export function useAgenda(name: AgendaName) {
  const route = useRoute();
  const navigation = useNavigation<{ setParams(params: RouteParams<'RequestsAgenda'>): void }>();
  const { groupId, repeatId, startDate } = useRouteParams<'RequestsAgenda'>();
  const [filter] = useRequestFilter(name);
  const [{ day, week }, show] = useState<{ day?: string; week: string }>(() => ({
    day: startDate && !repeatId ? dayKey(startDate) : undefined,
    week: mondayOf(startDate),
  }));

  const list = useDataFetch(
    { ...agendaList(name), refreshOnScreen: route.name },
    { groupId, repeatId, filter, ...(day ? spanOf(day) : spanOf(week, addDays(week, 6))) },
  );

  // It stays while another week is loaded.
  const [withoutDay, setWithoutDay] = useState(0);
  const counted = list.meta.withoutStartDate ?? withoutDay;
  if (counted !== withoutDay) setWithoutDay(counted);

  // Known from the first answer on, whatever is shown next.
  const title = list.meta.filter?.repeat.title;
  useEffect(() => {
    if (title) navigation.setParams({ repeatTitle: title });
  }, [navigation, title]);

  const days = useDayStatuses(name, {
    firstDay: addWeeks(week, -WEEKS_AROUND),
    lastDay: addDays(addWeeks(week, WEEKS_AROUND), 6),
    filter,
  });
  // What changed a request of the list may have changed the colour of its day.
  const { cacheName, data, total } = list;
  const before = usePrevious({ cacheName, data, total });
  useUpdateEffect(() => {
    if (before?.cacheName === cacheName && before.total >= 0) days.reload();
  }, [data]);

  const reference = day ?? week;
  const nextDay =
    list.meta.nextListingStartDate ??
    days.statuses.find(({ _id, open }) => open > 0 && _id > reference)?._id;

  return {
    list,
    days,
    /** How many requests have no day, whichever days are shown. */
    withoutDay,
    /** The chosen day, if one is. Its week is shown in the strip. */
    day,
    week,
    /** The next week with something in it. */
    nextWeek: nextDay && mondayOf(nextDay),
    showDay: (next: string) => show({ day: next, week: mondayOf(next) }),
    showWeek: (next = week) => show({ week: next }),
    reload() {
      void list.fetch({ reload: true });
      days.reload();
    },
  };
}

export type AgendaState = ReturnType<typeof useAgenda>;
