/*
 * Shows the person behind one invite. The isAdmin route param picks one of two server methods, for
 * an invite to the unit or to a group, and both answers feed the same view. That view starts with
 * the person the invite carries and moves on to the full profile once it is loaded.
 */
import type { GroupInviteRecord, UnitInviteRecord } from '@protocol';
import dayjs from 'dayjs';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { MainViewList, useMainViewHeaderModifier } from '@/Interface/MainView';
import { LoadedRecord } from '@/Interface/States';
import type { ScreenProps } from '@/navigation';
import {
  MemberActions,
  MemberBio,
  MemberHeading,
  newcomerLine,
  useMember,
} from '@/screens/members';

/** Somebody who is invited to a unit or through it to a group, and the ways to reach them. */
export function UnitInviteDetails({ route }: ScreenProps<'UnitInviteDetails'>) {
  const { _id: inviteId, isAdmin = false } = route.params;
  // Hooks must run in the same order on each render, so both are called and the skip option holds
  // one of them back.
  const toUnit = useMethod('v2:teams.inviteDetails', { inviteId }, { skip: !isAdmin });
  const toGroup = useMethod('v2:groups.inviteDetails', { inviteId }, { skip: isAdmin });
  useMainViewHeaderModifier({ subtitle: toGroup.result?.group.title });

  return (
    <LoadedRecord<UnitInviteRecord | GroupInviteRecord> answer={isAdmin ? toUnit : toGroup}>
      {(loaded) => <Details invite={loaded} skipMessage={isAdmin} />}
    </LoadedRecord>
  );
}

UnitInviteDetails.navigationOptions = () => ({
  title: __('groups.membership_request.title'),
  alwaysShowTitle: true,
});

interface DetailsProps {
  invite: UnitInviteRecord | GroupInviteRecord;
  skipMessage: boolean;
}

function Details({ invite, skipMessage }: DetailsProps) {
  const { user, tempUser, team, createdAt } = invite;
  const [profile] = useMember(user?._id);
  // The fullest source wins: the profile, then the user in the invite, then the tempUser. Without
  // any of them nothing is rendered.
  const person = profile ?? user ?? (tempUser && { ...tempUser, avatar: null });
  if (!person) return null;
  // Messages are left out for an admin invite and for a tempUser, and the biography waits for the
  // profile.
  return (
    <MainViewList>
      <MemberHeading
        isInvited
        member={person}
        line={newcomerLine({
          joinedAt: profile?.joinedAt,
          unit: team,
          progress: createdAt && `${__('system.invited')} ${dayjs(createdAt).format('LL')}`,
        })}
      />
      <MemberActions member={person} skipMessage={skipMessage || !!tempUser} />
      {profile && <MemberBio member={profile} />}
    </MainViewList>
  );
}
