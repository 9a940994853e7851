/*
 * Lists the occurrences of one repeating request, whose id comes from the route. The rows,
 * placeholders and the way to a single request are the same as in the list of unscheduled
 * requests, but there is no filter here, so a single empty state is enough.
 */
import { StyleSheet } from 'react-native';

import { useDataFetch, useViewability } from '@/api';
import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import type { HeaderOptions } from '@/Interface/Header';
import { MainViewStaticDataList } from '@/Interface/MainView';
import { TalkingState } from '@/Interface/States';
import { Navigate, type ScreenProps } from '@/navigation';

import { nameDate } from '../agenda/weeks';
import { CardRequestPlaceholder } from '../card/CardRequest';
import { RequestsListItem } from '../card/RequestsListItem';
import { allOccurrences } from './flexibleLists';

/** Every occurrence of a repeating request, in one list. */
export function RequestsAllInstances({ route }: ScreenProps<'RequestsAllInstances'>) {
  // The route may come without params; the id is then undefined and goes into the list's scope
  // like that.
  const list = useDataFetch(allOccurrences, { repeatId: route.params?.repeatId });
  // Needed for the empty state only, whose title names the present date.
  const now = useNow();
  const seenMarking = useViewability({ itemType: 'Requests' });
  return (
    <MainViewStaticDataList
      {...seenMarking}
      list={list}
      data={list.data}
      ItemComponent={RequestsListItem}
      ItemPlaceholderComponent={CardRequestPlaceholder}
      onPress={({ _id }) => Navigate.to('Request', { _id })}
      ListHeaderComponent={<></>}
      emptyState={
        <TalkingState title={__('requests.calendar.empty.title', { date: nameDate(now) })}>
          {__('requests.calendar.empty.body')}
        </TalkingState>
      }
      contentContainerStyle={styles.content}
    />
  );
}

// Hangs on the component itself, beside its code. Being a function, it looks up the title when the
// options are asked for and not while the module loads.
RequestsAllInstances.navigationOptions = (): HeaderOptions => ({
  title: __('requests.details.all_occurrence'),
  alwaysShowTitle: true,
});

const styles = StyleSheet.create({ content: { paddingTop: 6 } });
