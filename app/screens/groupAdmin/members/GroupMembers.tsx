/*
 * Shows the people of a group in tabs, with the invited ones as a third tab for its owners and
 * admins. The selected tab lives in the route params, while the filter of the list lives in a
 * shared store under the group's id. This screen clears that filter when it closes and when the
 * invited tab is left, and it hands one search to whichever tab is open.
 */
import type { GroupRecord } from '@protocol';
import { useUnmount } from '@/hooks';
import { __ } from '@/i18n';
import { StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { usePeopleSearch } from '@/Interface/Tabs';
import type { ScreenProps } from '@/navigation';
import { inviteToGroup } from '@/screens/groups';

import { GroupTabs } from '../frame/GroupTabs';
import { groupMembersFilter } from './filter';
import { InvitedTab, MembersTab } from './tabs';

/**
 * Takes undefined too, and then answers false, so the invited tab stays away until the group is
 * known.
 */
const runsGroup = (group?: GroupRecord) => !!group && (group.isOwner || group.isAdmin);

/** The people of a group, those who run it, and those who are invited. */
export function GroupMembers({ route, navigation }: ScreenProps<'GroupMembers'>) {
  const { _id: groupId, filter } = route.params;
  const search = usePeopleSearch();
  const { setFilter } = groupMembersFilter.useActions();
  // Sends the group's id without a filter, which drops what was chosen for this group.
  const resetFilter = () => setFilter({ groupId });
  // The store outlives the screen, so without this the next visit would start with the old filter.
  useUnmount(resetFilter);

  return (
    <GroupTabs
      groupId={groupId}
      title={__('system.members')}
      isFor={({ isMember }) => isMember}
      tabs={(group) => [
        { key: 'ALL', label: __('system.all') },
        { key: 'ADMINS', label: __('system.admins') },
        ...(runsGroup(group)
          ? [{ key: 'INVITED' as const, label: __('system.invited_people') }]
          : []),
      ]}
      selected={filter}
      onSelect={(tab, before) => {
        // The filter was out of sight, and would now seem to hide people.
        if (before === 'INVITED') resetFilter();
        // `selected` reads this param, so setting it is what moves the tab.
        navigation.setParams({ filter: tab });
      }}
      rightComponent={(group) =>
        runsGroup(group) && (
          <StackHeaderAction
            aria-label={__('groups.invite_member.action_label')}
            onPress={() => inviteToGroup(group)}
          >
            <Icons.User variant="Add" />
          </StackHeaderAction>
        )
      }
    >
      {({ document: group, tab, ...page }) => {
        // The search is spread after the page's props and wins where names meet.
        const props = { ...page, group, ...search, runs: runsGroup(group) };
        if (tab === 'INVITED') return <InvitedTab {...props} />;
        // Whatever isn't 'INVITED' or 'ADMINS' lists all members.
        return <MembersTab {...props} who={tab === 'ADMINS' ? 'admins' : 'members'} />;
      }}
    </GroupTabs>
  );
}

// The title and the invite button go through GroupTabs, so the navigator's own header would be a
// second one.
GroupMembers.navigationOptions = { headerShown: false };
