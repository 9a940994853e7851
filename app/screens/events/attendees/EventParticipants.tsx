/*
 * Shows an event's participants next to two reads: the list itself and the event, which tells who
 * created it and what the viewer may do. A change in the list's total triggers a new read of the
 * event, so the number of spots follows the list. With the right to add, the header menu and the
 * footer lead to the ways in; with the right to remove, pressing a row opens a drawer for that
 * participant.
 */
import { useDataFetch, useMethod } from '@/api';
import { useUpdateEffect } from '@/hooks';
import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { ListItemPlaceholder } from '@/Interface/ListItem';
import { MainView, MainViewStaticDataList, useOwnScrollValue } from '@/Interface/MainView';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';

import { isFull } from '../joining/useJoinEvent';
import { AddMore } from './AddMore';
import { participantsList } from './lists';
import { ParticipantDrawer } from './ParticipantDrawer';
import { ParticipantRow } from './ParticipantRow';

/** Who goes to an event. Its organisers let people in here, add some and remove others. */
export function EventParticipants({ route }: ScreenProps<'EventParticipants'>) {
  const { _id } = route.params;
  const list = useDataFetch(participantsList, { eventId: _id });
  const { result: event, fetch } = useMethod('v2:events.single', { eventId: _id });
  // Without this, AddMore could go on judging by the old count after somebody was added or
  // removed.
  useUpdateEffect(() => void fetch(), [list.total]);
  const leave = useLeave();
  const animatedValue = useOwnScrollValue();

  // The row component gets its flags as data. `isLast` refers to the rows loaded so far, so it
  // moves on as more arrive; `isCreator` is false for a participant until the event is there.
  const rows = list.data.map((participant, index) => ({
    ...participant,
    isCreator: participant._id === event?.author._id,
    isLast: index === list.data.length - 1,
  }));
  // With 20 of 45 loaded this is false, and the footer waits. The first check matters for a
  // negative total: an empty list would otherwise pass, since 0 >= -1.
  const hasAll = list.total >= 0 && list.data.length >= list.total;

  // Until the event is loaded, its rights count as missing: no menu, no footer, and rows without a
  // press handler.
  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        title={__('events.participants.title')}
        animatedValue={animatedValue}
        leftComponent={<StackHeaderAction onPress={leave}>{__('system.close')}</StackHeaderAction>}
        rightComponent={
          event?.canAddAttendee && (
            <StackHeaderAction
              aria-label={__('system.options')}
              onPress={() => Drawer.open(<WaysIn eventId={_id} />)}
            >
              <Icons.Dots />
            </StackHeaderAction>
          )
        }
      />
      <MainViewStaticDataList
        skipHeader
        animatedValue={animatedValue}
        list={list}
        data={rows}
        ItemComponent={ParticipantRow}
        ItemPlaceholderComponent={ListItemPlaceholder}
        showsVerticalScrollIndicator={rows.length > 0}
        onPress={
          event?.canRemoveAttendee
            ? (participant) =>
                Drawer.open(<ParticipantDrawer eventId={_id} participant={participant} />)
            : undefined
        }
        ListFooterComponent={
          hasAll && event?.canAddAttendee ? (
            <AddMore eventId={_id} isFull={isFull(event)} />
          ) : undefined
        }
      />
    </MainView>
  );
}

/**
 * Offers check-in and the guest form. Unlike AddMore, the guest option stays active for a full
 * event; the form's own button is disabled then.
 */
function WaysIn({ eventId: _id }: { eventId: string }) {
  // Navigation waits in the drawer's close callback, so the new screen does not open while the
  // drawer is still up.
  const open = (route: 'EventCheckin' | 'EventAddAttendee') =>
    Drawer.close(() => Navigate.to(route, { _id }));
  return (
    <ActionDrawer>
      <ActionDrawerOption leftComponent={<Icons.QRCode />} onPress={() => open('EventCheckin')}>
        {__('events.check_in.label')}
      </ActionDrawerOption>
      <ActionDrawerOption
        leftComponent={<Icons.User variant="Add" />}
        onPress={() => open('EventAddAttendee')}
      >
        {__('events.add_attendee.title')}
      </ActionDrawerOption>
    </ActionDrawer>
  );
}
