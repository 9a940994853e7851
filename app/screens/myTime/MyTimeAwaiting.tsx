import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { StackHeader } from '@/Interface/Header';
import { Illustration } from '@/Interface/Illustrations';
import { MainView, MainViewStaticDataList, useOwnScrollValue } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';
import { CardRequestPlaceholder } from '@/screens/requests';

import { myTimeAwaitingList } from './data';
import { MyTimeTitle } from './MyTimeTitle';
import { byDay, TimeSection, withReload } from './rows';
import { totalPendingDuration } from './slices';
import { TimeRow } from './TimeRow';

/** The work whose hours the person has not submitted yet. */
export function MyTimeAwaiting({ navigation }: ScreenProps<'MyTimeAwaiting'>) {
  const list = useDataFetch(myTimeAwaitingList);
  const scrollValue = useOwnScrollValue();
  const { setTotalPendingDuration } = totalPendingDuration.useActions();
  const { total } = list;
  useEffect(() => {
    if (total >= 0) setTotalPendingDuration(total);
  }, [total, setTotalPendingDuration]);

  const reload = () => void list.fetch({ reload: true, background: true });
  return (
    <MainView animatedValue={scrollValue}>
      <StackHeader
        alwaysShowTitle
        variant="LargeTall"
        leftComponent="Back"
        animatedValue={scrollValue}
        titleComponent={
          <MyTimeTitle
            route="MyTimeAwaiting"
            onReplace={(route) => navigation.dispatch(StackActions.replace(route))}
          />
        }
      />
      <MainViewStaticDataList
        list={list}
        animatedValue={scrollValue}
        sections={withReload(byDay(list.data), reload)}
        SectionComponent={TimeSection}
        ItemComponent={TimeRow}
        ItemPlaceholderComponent={CardRequestPlaceholder}
        emptyState={{
          illustration: <Illustration.Cat />,
          title: __('profile.my_time.awaiting_empty_state.title'),
          body: __('profile.my_time.awaiting_empty_state.body'),
        }}
      />
    </MainView>
  );
}

MyTimeAwaiting.navigationOptions = () => ({ headerShown: false });
