/*
 * Fetches the groups of one unit and explains why nobody can be brought into a group from here. An
 * empty answer gives a full-screen message whose dismissal calls onClose. Otherwise the groups go
 * to a second component, which explains the situation above a list of those the admin may still
 * join. Pressing one of them closes this screen and then opens that group.
 */
import type { UnitGroupRow } from '@protocol';

import { useMethod } from '@/api';
import { __, escapeMarkup } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Illustration } from '@/Interface/Illustrations';
import { EmptyState, MainViewList, MainViewListItem } from '@/Interface/MainView';
import { FullScreenMessage, LoadedRecord } from '@/Interface/States';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

interface NoGroupsProps {
  unitId: string;
  /** Closes the screen that has no groups to offer. */
  onClose: () => unknown;
}

/** Why an admin can bring nobody into a group: the unit takes part in none, or they are in none. */
export function NoGroups({ unitId, onClose }: NoGroupsProps) {
  const answer = useMethod('v2:teams.listGroups', { teamId: unitId });
  return (
    <LoadedRecord answer={answer} refusal={__('units.details.error.general.title')}>
      {({ items }) =>
        items.length > 0 ? (
          <GroupsToJoin groups={items} onClose={onClose} />
        ) : (
          <FullScreenMessage
            illustration={<Illustration.TalkingHeads width="100%" height="100%" />}
            title={__('units.invite_member.no_collaborators.title')}
            description={escapeMarkup(__('units.invite_member.no_collaborators.body'))}
            onDismiss={onClose}
          />
        )
      }
    </LoadedRecord>
  );
}

interface GroupsToJoinProps extends Pick<NoGroupsProps, 'onClose'> {
  groups: readonly UnitGroupRow[];
}

/**
 * Of three groups with canJoinAsAdmin true, false and true, two become rows. If it is false for
 * all of them, there are no rows and the body switches to the text for people who were removed.
 */
function GroupsToJoin({ groups, onClose }: GroupsToJoinProps) {
  // Who was removed from a group has to be let in again.
  const open = groups.filter(({ canJoinAsAdmin }) => canJoinAsAdmin);
  async function visit(_id: string) {
    // onClose may return a promise or a plain value, and await takes both. The navigation has to
    // come second, so that the group opens after the closing has finished; if onClose rejects, no
    // navigation follows.
    await onClose();
    void Navigate.to('Group', { _id });
  }
  return (
    <MainViewList>
      <EmptyState
        title={__('units.invite_member.in_no_group.title')}
        body={
          open.length > 0
            ? __('units.invite_member.in_no_group.body', {
                join: __('groups.general.join_group_as_admin'),
              })
            : __('units.invite_member.in_no_group.removed')
        }
        style={{ marginVertical: 24 }}
      />
      {open.map((group) => (
        <MainViewListItem
          key={group._id}
          leftComponent={<Avatar source={group} size={40} />}
          onPress={() => void visit(group._id)}
        >
          <Typography variant="Labels">{group.title}</Typography>
        </MainViewListItem>
      ))}
    </MainViewList>
  );
}
