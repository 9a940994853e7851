/*
 * Fills the people tabs of a unit. Each tab fetches its list by unit id and search keyword and
 * leaves the drawing to PeopleTab. Members and admins share one component and one stored filter
 * per unit, which becomes part of the fetch parameters; the invitations take no filter.
 */
import type { UnitRecord } from '@protocol';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { countDifferences, FilterAction } from '@/Interface/Filters';
import { PeopleTab, type SearchedTab } from '@/Interface/Tabs';
import { Navigate } from '@/navigation';

import { adminList, invitedList, memberList } from './data';
import { openInvited, openMember } from './drawers';
import { usualFilter, useMembersFilter } from './filter';
import { InvitedItem, MemberItem } from './rows';

interface TabProps extends SearchedTab {
  unit: UnitRecord;
}

/** Everybody in the unit, or those who run it. */
export function MembersTab({ unit, who, ...props }: TabProps & { who: 'members' | 'admins' }) {
  const { keyword } = props;
  const { _id: teamId } = unit;
  const filter = useMembersFilter(teamId);
  const isOfAdmins = who === 'admins';
  // Both lists accept the same parameters, so who merely picks the list. A filter set while
  // looking at members therefore applies to the admins too.
  const list = useDataFetch(isOfAdmins ? adminList : memberList, { ...filter, teamId, keyword });
  // While the filter differs from the usual one, emptyBody stays undefined: an empty result may
  // then come from the filter, and a text about having no members yet would mislead.
  return (
    <PeopleTab
      {...props}
      {...{ who, list }}
      ItemComponent={MemberItem}
      onPress={(member) => openMember(unit, member)}
      beside={
        unit.canEdit && (
          <FilterAction
            initialFilters={usualFilter}
            currentFilters={filter}
            onPress={() => Navigate.to('UnitMembersFilter', { _id: teamId })}
          />
        )
      }
      emptyBody={
        countDifferences(filter, usualFilter) > 0
          ? undefined
          : __(isOfAdmins ? 'units.admins.all_list.empty.body' : 'system.no_members_yet')
      }
    />
  );
}

export function InvitedTab({ unit: { _id: teamId }, ...props }: TabProps) {
  const list = useDataFetch(invitedList, { teamId, keyword: props.keyword });
  return (
    <PeopleTab
      {...props}
      who="invited"
      list={list}
      ItemComponent={InvitedItem}
      onPress={openInvited}
      emptyBody={__('units.members.invited_list.empty.body')}
    />
  );
}
