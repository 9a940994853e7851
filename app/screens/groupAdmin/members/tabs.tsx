import type { GroupRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { FilterAction } from '@/Interface/Filters';
import { Picture } from '@/Interface/Illustrations';
import { Drawer } from '@/Interface/Overlays';
import { PeopleTab, type SearchedTab } from '@/Interface/Tabs';
import { Navigate } from '@/navigation';
import { mapFirstLast } from '@/utils';

import { channels } from './channels';
import { adminList, invitedList, memberList } from './data';
import { usualFilter, useMembersFilter } from './filter';
import { HiddenMembers, Viewing } from './hints';
import { InvitedDrawer } from './InvitedDrawer';
import { MemberDrawer } from './MemberDrawer';
import { InvitedItem, MemberItem } from './rows';

interface TabProps extends SearchedTab {
  group: GroupRecord;
  /** The viewer owns the group or is an admin of it. */
  runs: boolean;
}

export function AllMembersTab(props: TabProps) {
  const { group, runs, keyword } = props;
  const list = useDataFetch(memberList, {
    ...useMembersFilter(group._id),
    groupId: group._id,
    keyword,
  });
  const { visibleMembersCount, hiddenMembersTeams = [] } = list.meta;

  return (
    <PeopleTab
      {...props}
      list={list}
      data={mapFirstLast(list.data)}
      ItemComponent={MemberItem}
      onPress={(member) => Drawer.open(<MemberDrawer groupId={group._id} member={member} />)}
      beside={<FilterTrigger {...props} />}
      emptyTitle={__(keyword ? 'system.no_members_found' : 'system.no_members')}
      emptyBody={__('groups.members.all_list.empty.body')}
    >
      {runs && <Viewing current={list.total} total={visibleMembersCount} />}
      <HiddenMembers units={hiddenMembersTeams} />
    </PeopleTab>
  );
}

export function AdminsTab(props: TabProps) {
  const { group, runs, keyword } = props;
  const list = useDataFetch(adminList, {
    ...useMembersFilter(group._id),
    groupId: group._id,
    keyword,
  });

  return (
    <PeopleTab
      {...props}
      list={list}
      data={mapFirstLast(list.data)}
      ItemComponent={MemberItem}
      onPress={(member) => Drawer.open(<MemberDrawer groupId={group._id} member={member} />)}
      beside={<FilterTrigger {...props} />}
      emptyTitle={__(keyword ? 'system.no_admins_found' : 'system.no_admins')}
      emptyBody={__('groups.members.admin_list.empty.body')}
    >
      {runs && (
        <>
          <Viewing current={list.total} total={list.meta.visibleMembersCount} />
          <TipBubble
            variant="Informative"
            icon="Idea"
            header={__('groups.members.admin_list.admin_tip.title')}
            style={styles.tip}
          >
            {__('groups.members.admin_list.admin_tip.body')}
          </TipBubble>
        </>
      )}
    </PeopleTab>
  );
}

export function InvitedTab(props: TabProps) {
  const { group, keyword } = props;
  const list = useDataFetch(invitedList, { groupId: group._id, keyword });

  return (
    <PeopleTab
      {...props}
      list={list}
      data={mapFirstLast(list.data)}
      ItemComponent={InvitedItem}
      onPress={(invite) => Drawer.open(<InvitedDrawer invite={invite} />)}
      emptyTitle={__(keyword ? 'system.no_members_found' : 'system.no_invited_members')}
      emptyBody={__('groups.members.invited_list.empty.body')}
      illustration={!keyword && <Picture drawing={channels} />}
    />
  );
}

const FilterTrigger = ({ group: { _id }, runs }: TabProps) => {
  const filter = useMembersFilter(_id);
  return (
    runs && (
      <FilterAction
        initialFilters={usualFilter}
        currentFilters={filter}
        onPress={() => Navigate.to('GroupMembersFilter', { _id })}
      />
    )
  );
};

const styles = StyleSheet.create({ tip: { marginHorizontal: 16, marginBottom: 16 } });
