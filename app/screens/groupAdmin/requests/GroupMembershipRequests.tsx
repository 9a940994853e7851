/*
 * Shows a group's requests to join in tabs for new, accepted and rejected ones, to viewers with
 * canListInvites. The chosen tab is kept in the route's filter param: selecting one writes it
 * there, and the next render passes it back as selected. The tab's key is also the state that
 * RequestsTab lists.
 */
import { __ } from '@/i18n';
import type { ScreenProps } from '@/navigation';
import { useGroupBadge } from '@/screens/groups';

import { GroupTabs } from '../frame/GroupTabs';
import { RequestsTab } from './RequestsTab';

/** The requests to join a group, for those who answer them. */
export function GroupMembershipRequests({
  route,
  navigation,
}: ScreenProps<'GroupMembershipRequests'>) {
  const { _id, filter } = route.params;
  // The same hook feeds the badge in the group's menu, so both places count alike.
  const count = useGroupBadge(_id);

  return (
    <GroupTabs
      groupId={_id}
      title={__('groups.membership_request.title')}
      isFor={({ canListInvites }) => canListInvites}
      tabs={() => [
        { key: 'NEW', label: __('groups.membership_request.new_list.title'), badge: count },
        { key: 'ACCEPTED', label: __('groups.membership_request.accepted_list.title') },
        { key: 'REJECTED', label: __('groups.membership_request.rejected_list.title') },
      ]}
      selected={filter}
      onSelect={(tab) => navigation.setParams({ filter: tab })}
    >
      {({ document: group, tab, ...page }) => (
        <RequestsTab {...page} groupId={group._id} state={tab} />
      )}
    </GroupTabs>
  );
}

// GroupTabs is given the title itself, so the navigator's own header is switched off.
GroupMembershipRequests.navigationOptions = { headerShown: false };
