/*
 * Lists the entries still to be submitted, grouped by day, and copies their total into the store,
 * where the shared title and the widget read it.
 */
import { useEffect } from 'react';

import { useDataFetch } from '@/api';
import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { StackHeader } from '@/Interface/Header';
import { MainView, MainViewStaticDataList, useOwnScrollValue } from '@/Interface/MainView';
import { TalkingState } from '@/Interface/States';

import { myTimeAwaitingList } from './data';
import { MyTimeTitle } from './MyTimeTitle';
import { byDay, timeRows } from './rows';
import { totalPendingDuration } from './slices';

/** The work whose hours the person has not submitted yet. */
export function MyTimeAwaiting() {
  const list = useDataFetch(myTimeAwaitingList);
  const now = useNow();
  // The view, the header and the list share this one value, so they all follow the same scroll
  // position.
  const scrollValue = useOwnScrollValue();
  const { setTotalPendingDuration } = totalPendingDuration.useActions();
  const { total } = list;
  useEffect(() => {
    // A negative total is not a count, so the stored number stands until a real one arrives. Zero
    // is stored as well, which removes the badge and the reminder.
    if (total >= 0) setTotalPendingDuration(total);
  }, [total, setTotalPendingDuration]);

  // Passed to the rows; a changed total then reaches the store through the effect above.
  const reload = () => void list.fetch({ reload: true, background: true });
  return (
    <MainView animatedValue={scrollValue}>
      <StackHeader
        alwaysShowTitle
        variant="LargeTall"
        leftComponent="Back"
        animatedValue={scrollValue}
        titleComponent={<MyTimeTitle />}
      />
      <MainViewStaticDataList
        list={list}
        animatedValue={scrollValue}
        {...timeRows(byDay(list.data, now), reload)}
        emptyState={
          <TalkingState title={__('profile.my_time.awaiting_empty_state.title')}>
            {__('profile.my_time.awaiting_empty_state.body')}
          </TalkingState>
        }
      />
    </MainView>
  );
}

MyTimeAwaiting.navigationOptions = () => ({ headerShown: false });
