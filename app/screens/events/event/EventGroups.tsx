/*
 * Lists the groups of one event in a modal and opens the group that is pressed. The event is
 * loaded by the id in the route, and its groups serve as the rows, so there is no separate request
 * for them.
 */
import type { EventGroupRow } from '@protocol';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { StackHeader } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { ListGroupItem, ListItemPlaceholder } from '@/Interface/ListItem';
import { MainView, MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';

/** The groups in which an event is published. */
export function EventGroups({ route }: ScreenProps<'EventGroups'>) {
  const { eventId } = route.params;
  const { result, loading, err, fetch } = useMethod('v2:events.single', { eventId });
  const leave = useLeave();
  // Empty both before loading and for an event without groups; the total below tells the two
  // apart.
  const groups = result?.groups ?? [];

  // This modal is left first, and the group is opened after that.
  function open(groupId: string) {
    leave();
    void Navigate.immediate('Group', { _id: groupId });
  }
  // A total of -1 means not loaded yet, while 0 is a real answer. An error is passed on only as
  // long as there is no result, so rows already loaded aren't replaced by it.
  return (
    <MainView>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('system.published_in')}
        leftComponent="Close"
        backAction={leave}
      />
      <MainViewStaticDataList
        skipHeader
        data={groups}
        total={result ? groups.length : -1}
        loading={loading}
        error={result ? undefined : err}
        reloadData={() => void fetch()}
        ItemComponent={Row}
        ItemPlaceholderComponent={ListItemPlaceholder}
        onPress={({ _id }) => open(_id)}
        emptyState={{
          title: __('groups.general.create_event.empty_state.title'),
          body: __('groups.general.create_event.empty_state.body'),
        }}
      />
    </MainView>
  );
}

EventGroups.navigationOptions = { headerShown: false };

/**
 * The row's props are the group's own fields beside onPress, so the rest can go to the avatar as a
 * group.
 */
const Row = ({ onPress, ...group }: RowProps<EventGroupRow>) => (
  <ListGroupItem
    variant="Table"
    border={{ bottom: true }}
    leftComponent={<Avatar group={group} size={32} />}
    rightComponent={<Icons.Arrow direction="Right" color="ActionBlue" />}
    title={group.title}
    onPress={onPress}
  />
);
