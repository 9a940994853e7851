/*
 * Explains that a member will remain in the group after the viewer's removal, and offers that
 * removal as a single button. Unlike the drawer with its ticks there is nothing to choose: the
 * units in `removeUserOptions` are taken together. The button asks for confirmation, calls the
 * server and then closes the popup.
 */
import type { GroupMemberRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { confirmDestructive } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Illustration } from '@/Interface/Illustrations';
import { Popup, PopupFooter } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { groupServerActions } from '@/screens/groups';
import { displayName, smartJoin } from '@/utils';

interface RemovePermittedPopupProps {
  groupId: string;
  member: GroupMemberRecord;
}

/** Says that the person stays in the group through others, and offers what the viewer can do. */
export function RemovePermittedPopup({ groupId, member }: RemovePermittedPopupProps) {
  const { _id, removeUserOptions } = member;
  // `run` wraps the whole of `remove`, the question included, and `processing` feeds the button.
  const [processing, run] = useProcessing();

  async function remove() {
    // Names the units that will be left, from the same list that is sent below, so the question
    // and the request agree.
    const isConfirmed = await confirmDestructive({
      title: __('groups.members.remove_member.permitted.confirm.title'),
      body: __('groups.members.remove_member.permitted.confirm.body', {
        units: smartJoin(removeUserOptions.teams, { key: 'name' }),
      }),
      action: __('system.remove'),
    });
    // Without a yes nothing is sent and the popup stays open.
    if (!isConfirmed) return;
    // Sends each unit the viewer can remove, and no `removeAsOwner`, as this popup doesn't ask
    // about ownership.
    await groupServerActions.removeMember(_id, groupId, {
      unitIds: removeUserOptions.teams.map((unit) => unit._id),
      as: 'qualifications',
    });
    // Reached once the server has accepted; a rejection skips it and leaves the popup on screen.
    Popup.close();
  }

  return (
    <>
      <View style={styles.content}>
        <Illustration.ManOnAComputer height={162} style={styles.drawing} />
        <Typography
          role="heading"
          aria-level={2}
          variant="HeaderL"
          color="ContrastBlue"
          style={styles.title}
        >
          {__('groups.members.remove_member.permitted.title')}
        </Typography>
        <Typography style={styles.centred}>
          {__('groups.members.remove_member.permitted.body', { name: displayName(member) })}
        </Typography>
      </View>
      <PopupFooter>
        <Button variant="Primary" processing={processing} onPress={() => void run(remove)}>
          {__('groups.members.remove_member.permitted.confirm.title')}
        </Button>
      </PopupFooter>
    </>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center' },
  drawing: { marginBottom: 24 },
  title: { marginBottom: 8, textAlign: 'center' },
  centred: { textAlign: 'center' },
});
