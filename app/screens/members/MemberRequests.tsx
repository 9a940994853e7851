/*
 * Lists the requests that concern one person in one group, and opens a request when its row is
 * pressed. The list's definition stands outside the component; the route's parameters are handed
 * to useDataFetch, which passes them through params to the server method.
 */
import { defineList, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Navigate, type ScreenProps } from '@/navigation';
import { CardRequest, CardRequestPlaceholder, type CardRequestProps } from '@/screens/requests';

const requestList = defineList({
  key: 'Member.Requests.List',
  name: 'v2:requests.listByAuthor',
  pageSize: 20,
  // The route says userId where the server expects forUserId, so the two names must not be merged.
  params: ({ groupId, userId }: { groupId: string; userId: string }) => ({
    groupId,
    forUserId: userId,
  }),
  refreshOnScreen: 'MemberRequests',
  autoRefresh: 25_000,
});

/** All that a person has asked for in a group. */
export function MemberRequests({ route }: ScreenProps<'MemberRequests'>) {
  const list = useDataFetch(requestList, route.params);
  return (
    <MainViewStaticDataList
      list={list}
      data={list.data}
      ItemComponent={Row}
      ItemPlaceholderComponent={CardRequestPlaceholder}
      onPress={({ _id }) => void Navigate.to('Request', { _id })}
      emptyState={{
        title: __('groups.general.create_request.empty_state.title'),
        body: __('groups.general.create_request.empty_state.body'),
      }}
      contentContainerStyle={{ paddingTop: 6 }}
    />
  );
}

/**
 * Defined outside the screen, so its identity is stable and rows aren't mounted anew on each
 * render.
 */
const Row = (request: RowProps<CardRequestProps>) => (
  <CardRequest {...request} style={{ marginHorizontal: 16, marginBottom: 12 }} />
);

MemberRequests.navigationOptions = () => ({
  title: __('system.requests'),
  alwaysShowTitle: true,
});
