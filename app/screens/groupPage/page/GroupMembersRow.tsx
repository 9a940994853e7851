/*
 * Shows faces of a group's members in a row that opens the full member list, with an invite button
 * beside it for those who may invite.
 */
import type { GroupRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { inviteToGroup } from '@/screens/groups';

import { Faces } from '../Faces';

/** Some of the group's people, and for those who run it the way to invite more. */
export function GroupMembersRow({ group }: { group: GroupRecord }) {
  const { _id, faces, facesCount, canRemoveMembers, canInviteMembers } = group;
  // With a count of 0 the invite button disappears along with the faces, even for somebody who may
  // invite.
  if (!group.isMember || facesCount === 0) return null;

  // The faces can be pressed by every member, while the words "see all" and the arrow appear only
  // with the right to remove or invite. Somebody who may remove but not invite thus sees the words
  // without the button. The label for assistive technology names the target in either case.
  return (
    <View style={styles.row}>
      <TouchablePush
        scale={0.98}
        aria-label={__('system.see_all_members')}
        onPress={() => Navigate.to('GroupMembers', { _id })}
        style={styles.members}
      >
        <Faces faces={faces} count={facesCount} />
        {(canRemoveMembers || canInviteMembers) && (
          <>
            <Typography color="ActionBlue">{__('system.see_all')}</Typography>
            <Icons.Arrow direction="Right" color="ActionBlue" size={16} />
          </>
        )}
      </TouchablePush>
      {canInviteMembers && (
        <Button
          size="Small"
          variant="Primary"
          leftComponent={<Icons.User variant="Add" />}
          onPress={() => inviteToGroup(group)}
        >
          {__('system.invite')}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 24,
  },
  members: { flexDirection: 'row', alignItems: 'center', gap: 6, borderRadius: 8 },
});
