/*
 * Lists the passes of one event by their holders and leads on to two other screens. A press on a
 * row opens the preview at that pass, and the header's button opens the editor. `useEvent`
 * supplies the tickets, the loading state, the error and the reload that the list works with.
 */
import type { EventTicket } from '@protocol';

import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { ListItemPlaceholder, ListUserItem } from '@/Interface/ListItem';
import {
  MainView,
  MainViewStaticDataList,
  type RowProps,
  useOwnScrollValue,
} from '@/Interface/MainView';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';

import { useEvent } from '../event/useEvent';

/** The person's passes for an event, as a list of those who hold them. */
export function EventTickets({ route }: ScreenProps<'EventTickets'>) {
  const { _id } = route.params;
  // An event that is there goes before an error: the list then gets no error, so a failed reload
  // doesn't hide the passes. Without an event the total is -1, which differs from the 0 of an
  // event with no passes.
  const { event, error, isLoading, reload } = useEvent(_id);
  const leave = useLeave();
  const animatedValue = useOwnScrollValue();
  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        title={__('system.event')}
        animatedValue={animatedValue}
        leftComponent="Close"
        backAction={leave}
        rightComponent={
          <StackHeaderAction bold onPress={() => Navigate.to('EventEditTickets', { _id })}>
            {__('system.edit')}
          </StackHeaderAction>
        }
      />
      <MainViewStaticDataList
        skipHeader
        animatedValue={animatedValue}
        data={event?.tickets}
        total={event?.tickets.length ?? -1}
        loading={isLoading}
        error={event ? undefined : error}
        reloadData={reload}
        ItemComponent={PassHolder}
        ItemPlaceholderComponent={ListItemPlaceholder}
        pageSize={2}
        onPress={(ticket) => Navigate.to('EventTicketsPreview', { _id, ticketId: ticket._id })}
        emptyState={{ title: __('events.tickets.none') }}
      />
    </MainView>
  );
}

/**
 * `user` is the holder of the row's ticket. Only the row at index 0 is marked as the first.
 */
const PassHolder = ({ user, index, onPress }: RowProps<EventTicket>) => (
  <ListUserItem variant="Table" user={user} first={index === 0} onPress={onPress} />
);
