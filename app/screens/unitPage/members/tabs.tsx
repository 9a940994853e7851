import type { UnitRecord } from '@protocol';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { FilterAction } from '@/Interface/Filters';
import { Drawer } from '@/Interface/Overlays';
import { PeopleTab, type SearchedTab } from '@/Interface/Tabs';
import { Navigate } from '@/navigation';
import { mapFirstLast } from '@/utils';

import { adminList, invitedList, memberList } from './data';
import { usualFilter, useMembersFilter } from './filter';
import { InvitedDrawer } from './InvitedDrawer';
import { MemberDrawer } from './MemberDrawer';
import { InvitedItem, MemberItem } from './rows';

interface TabProps extends SearchedTab {
  unit: UnitRecord;
}

export function AllMembersTab({ unit, ...props }: TabProps) {
  const { keyword } = props;
  const { _id: teamId } = unit;
  const list = useDataFetch(memberList, { ...useMembersFilter(teamId), teamId, keyword });
  return (
    <PeopleTab
      {...props}
      list={list}
      data={mapFirstLast(list.data)}
      ItemComponent={MemberItem}
      onPress={(member) => Drawer.open(<MemberDrawer unitId={teamId} member={member} />)}
      beside={<FilterTrigger unit={unit} />}
      emptyTitle={__(keyword ? 'system.no_members_found' : 'system.no_members')}
      emptyBody={__('system.no_members_yet')}
    />
  );
}

export function AdminsTab({ unit, ...props }: TabProps) {
  const { keyword } = props;
  const { _id: teamId } = unit;
  const { sort } = useMembersFilter(teamId);
  const list = useDataFetch(adminList, { sort, teamId, keyword });
  return (
    <PeopleTab
      {...props}
      list={list}
      data={mapFirstLast(list.data)}
      ItemComponent={MemberItem}
      onPress={(member) => Drawer.open(<MemberDrawer unitId={teamId} member={member} />)}
      beside={<FilterTrigger unit={unit} />}
      emptyTitle={__(keyword ? 'system.no_admins_found' : 'system.no_admins')}
      emptyBody={__('units.admins.all_list.empty.body')}
    />
  );
}

export function InvitedTab({ unit: { _id: teamId }, ...props }: TabProps) {
  const { keyword } = props;
  const list = useDataFetch(invitedList, { teamId, keyword });
  return (
    <PeopleTab
      {...props}
      list={list}
      data={mapFirstLast(list.data)}
      ItemComponent={InvitedItem}
      onPress={(invite) => Drawer.open(<InvitedDrawer invite={invite} />)}
      emptyTitle={__(keyword ? 'system.no_members_found' : 'system.no_invited_members')}
      emptyBody={__('units.members.invited_list.empty.body')}
    />
  );
}

function FilterTrigger({ unit: { _id, canEdit } }: { unit: UnitRecord }) {
  const filter = useMembersFilter(_id);
  return (
    canEdit && (
      <FilterAction
        initialFilters={usualFilter}
        currentFilters={filter}
        onPress={() => Navigate.to('UnitMembersFilter', { _id })}
      />
    )
  );
}
