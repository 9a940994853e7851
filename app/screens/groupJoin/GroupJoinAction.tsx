/*
 * Decides what a person can do about joining a group and draws the matching button or note. A
 * pending request takes precedence over joining and turns the button into a cancellation.
 * Otherwise the joinable units settle whether a press joins at once or leads to the longer join
 * screen.
 */
import type { GroupRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { celebrate } from './GroupJoinSummary';
import { joinableUnits, joinsAsAdmin, openDoor, takesNobody } from './joinable';
import { WaitingRequest } from './WaitingRequest';

/** The way into a group, or out of the queue for it. Members see nothing. */
export function GroupJoinAction({ group }: { group: GroupRecord }) {
  const [processing, run] = useProcessing();
  const { _id, isMember, userPendingRequestsToJoin: pending } = group;
  // The first pending request stands for all of them in the choices below, and its id is the one
  // sent when cancelling.
  const [request] = pending;
  const units = joinableUnits(group);
  if (isMember || (!request && units.length === 0)) return null;

  // Tries the shortest way first: as admin of the units, then through a single unit that needs
  // nothing more, and at last by the join screen. The celebration follows the direct join alone,
  // after the server has accepted it.
  async function join() {
    if (joinsAsAdmin(group)) return groupServerActions.joinAsUnitAdmin(_id, units);
    const unit = openDoor(group);
    if (!unit) return Navigate.to('GroupJoin', { _id });
    await groupServerActions.requestToJoin(_id, [{ teamId: unit.teamId, agreedToTeamTerms: true }]);
    celebrate();
  }

  // An empty list would pass every(), but that case has already returned above.
  if (!request && units.every((unit) => takesNobody(group, unit))) {
    return (
      <Typography variant="Description" color="SecondaryGrey" style={styles.block}>
        {__('groups.general.nobody_leads')}
      </Typography>
    );
  }

  if (!request) {
    const isAdmin = units.some(({ canJoinAsAdmin }) => canJoinAsAdmin);
    return (
      <View style={styles.block}>
        <Button
          size="Large"
          variant="Primary"
          processing={processing}
          onPress={() => void run(join, alreadyTold)}
        >
          {isAdmin
            ? __('groups.general.join_group_as_admin')
            : __('groups.general.do_you_want_to_join_group')}
        </Button>
      </View>
    );
  }

  return (
    <View style={styles.block}>
      <Button
        size="Large"
        variant="Secondary"
        processing={processing}
        onPress={() =>
          void run(() => groupServerActions.cancelMembershipRequest(request._id), alreadyTold)
        }
      >
        {__('system.cancel_membership_request')}
      </Button>
      <WaitingRequest units={pending.map(({ team }) => team)} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 8, paddingHorizontal: 24 } });
