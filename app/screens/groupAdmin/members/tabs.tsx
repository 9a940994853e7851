/*
 * Shows a group's members, admins and invitations as searchable tabs. Each tab fetches its list by
 * the keyword from its props; members and admins add the filter that the store keeps for the
 * group. PeopleTab draws the rows, and tapping one opens the matching drawer. The filter button,
 * the count and the tip for admins depend on runs.
 */
import type { GroupRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { FilterAction } from '@/Interface/Filters';
import { Picture } from '@/Interface/Illustrations';
import { PeopleTab, type SearchedTab } from '@/Interface/Tabs';
import { Navigate } from '@/navigation';

import { channels } from './channels';
import { adminList, invitedList, memberList } from './data';
import { openInvited, openMember } from './drawers';
import { usualFilter, useMembersFilter } from './filter';
import { HiddenMembers, Viewing } from './hints';
import { InvitedItem, MemberItem } from './rows';

interface TabProps extends SearchedTab {
  group: GroupRecord;
  /** The viewer owns the group or is an admin of it. */
  runs: boolean;
}

/** Everybody in the group, or those who run it. */
export function MembersTab({ who, ...props }: TabProps & { who: 'members' | 'admins' }) {
  const { group, runs, keyword } = props;
  const { _id: groupId } = group;
  // Both kinds of tab read the same stored filter, so one that is set from the members also holds
  // for the admins. A group without a stored filter gets usualFilter.
  const filter = useMembersFilter(groupId);
  const isOfAdmins = who === 'admins';
  // The two lists take the same parameters, which lets a single hook call serve both.
  const list = useDataFetch(isOfAdmins ? adminList : memberList, { ...filter, groupId, keyword });
  // The teams default to an empty array because HiddenMembers reads their length. The count has no
  // default: while it is undefined, Viewing stays hidden. It also picks the text for an empty
  // list. With 12 visible members and no rows, the search or filter left nobody, so the body is
  // undefined; with 0 the tab's own text is passed.
  const { visibleMembersCount, hiddenMembersTeams = [] } = list.meta;

  return (
    <PeopleTab
      {...props}
      {...{ who, list }}
      ItemComponent={MemberItem}
      onPress={(member) => openMember(groupId, member)}
      beside={
        runs && (
          <FilterAction
            initialFilters={usualFilter}
            currentFilters={filter}
            onPress={() => Navigate.to('GroupMembersFilter', { _id: groupId })}
          />
        )
      }
      emptyBody={
        visibleMembersCount
          ? undefined
          : __(`groups.members.${isOfAdmins ? 'admin' : 'all'}_list.empty.body`)
      }
    >
      {runs && <Viewing current={list.total} total={visibleMembersCount} />}
      {!isOfAdmins && <HiddenMembers units={hiddenMembersTeams} />}
      {runs && isOfAdmins && (
        <TipBubble
          variant="Informative"
          icon="Idea"
          header={__('groups.members.admin_list.admin_tip.title')}
          style={styles.tip}
        >
          {__('groups.members.admin_list.admin_tip.body')}
        </TipBubble>
      )}
    </PeopleTab>
  );
}

/**
 * Invitations cannot be filtered, so this tab has neither the filter button nor the count. The
 * drawing is passed only while there is no keyword, since with one the list may be empty just
 * because nothing matched.
 */
export function InvitedTab(props: TabProps) {
  const { group, keyword } = props;
  const list = useDataFetch(invitedList, { groupId: group._id, keyword });

  return (
    <PeopleTab
      {...props}
      who="invited"
      list={list}
      ItemComponent={InvitedItem}
      onPress={openInvited}
      emptyBody={__('groups.members.invited_list.empty.body')}
      illustration={!keyword && <Picture drawing={channels} />}
    />
  );
}

const styles = StyleSheet.create({ tip: { marginHorizontal: 16, marginBottom: 16 } });
