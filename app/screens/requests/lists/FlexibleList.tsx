/*
 * Shows one of the three lists of requests without a day, chosen by `name`. The name picks the
 * data source, the stored filter and the texts for an empty list, while the group comes from the
 * route. An empty list has two faces: a general one under the default filter, and one about
 * filtering when a chosen filter may be the cause.
 */
import { StyleSheet } from 'react-native';

import { useDataFetch, useViewability } from '@/api';
import { useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { MainViewStaticDataList } from '@/Interface/MainView';
import { TalkingState } from '@/Interface/States';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { CardRequestPlaceholder } from '../card/CardRequest';
import { RequestsListItem } from '../card/RequestsListItem';
import { FilteredState } from '../filters/FilteredState';
import { DEFAULT_FILTER, useRequestFilter } from '../slices';
import { flexibleLists } from './flexibleLists';

/**
 * Follows the keys of `flexibleLists`, so a list added there also needs its pair of texts in
 * `emptyTexts` below.
 */
export type FlexibleListName = keyof typeof flexibleLists;

/** Help requests without a day: whoever helps agrees on one. */
export function FlexibleList({ name }: { name: FlexibleListName }) {
  // Without a group in the route the list is not narrowed to one, and the empty text has its
  // general wording.
  const { groupId } = useRouteParams<'RequestsUnscheduled'>();
  const [chosen] = useRequestFilter(name);
  // The agreements ignore a chosen filter, so their empty state is always the general one. The
  // hook above still runs for them, because hooks may not depend on a condition.
  const filter = name === 'yourAgreements' ? DEFAULT_FILTER : chosen;
  // The cast gives the hook one list type in place of a union of three. It holds only as long as
  // the three lists take the same scope and return the same kind of items.
  const list = useDataFetch(
    // All three answer alike.
    flexibleLists[name] as (typeof flexibleLists)['unscheduledRequests'],
    { groupId, filter },
  );
  const seenMarking = useViewability({ itemType: 'Requests' });

  // Each entry is a title and a body, in that order. `as const` keeps them as pairs, so both parts
  // taken out below are known to be there.
  const emptyTexts = {
    unscheduledRequests: [
      __('requests.list.active.empty_state_title'),
      __(
        groupId
          ? 'requests.list.active.empty_state_from_group'
          : 'requests.list.active.empty_state',
      ),
    ],
    yourRequests: [__('requests.your.empty_state.title'), __('requests.your.empty_state.body')],
    yourAgreements: [
      __('requests.agreements.empty_state.title'),
      __('requests.agreements.empty_state.body'),
    ],
  } as const;
  const [title, body] = emptyTexts[name];

  return (
    <MainViewStaticDataList
      {...seenMarking}
      list={list}
      data={list.data}
      ItemComponent={RequestsListItem}
      ItemPlaceholderComponent={CardRequestPlaceholder}
      onPress={({ _id }) => Navigate.to('Request', { _id })}
      ListHeaderComponent={name === 'unscheduledRequests' ? <Tip /> : <></>}
      emptyState={
        filter === DEFAULT_FILTER ? (
          <TalkingState title={title} drawing={<Illustration.Walking width={180} height={216} />}>
            {body}
          </TalkingState>
        ) : (
          <FilteredState lists={name} />
        )
      }
      showsVerticalScrollIndicator={list.data.length > 0}
      contentContainerStyle={styles.content}
    />
  );
}

const Tip = () => (
  <TipBubble
    variant="Informative"
    icon="Info"
    header={__('requests.list.active.tip_box.title')}
    collapseKey="RequestsTipBoxAvailableCollapse"
    dismissKey="RequestsTipBoxAvailableDismiss"
    style={styles.tip}
  >
    <Typography variant="Description">{__('requests.list.active.tip_box.description')}</Typography>
  </TipBubble>
);

const styles = StyleSheet.create({
  content: { paddingTop: 6 },
  tip: { marginHorizontal: 16, marginBottom: 16 },
});
