import type { GroupInviteRecord, UnitInviteRecord } from '@protocol';
import dayjs from 'dayjs';

import { isConnectionError, useMethod } from '@/api';
import { __ } from '@/i18n';
import { Loading } from '@/Interface/Loading';
import { MainViewList, useMainViewHeaderModifier } from '@/Interface/MainView';
import { LiveRecord } from '@/Interface/States';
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
  const toUnit = useMethod('v2:teams.inviteDetails', { inviteId }, { skip: !isAdmin });
  const toGroup = useMethod('v2:groups.inviteDetails', { inviteId }, { skip: isAdmin });
  useMainViewHeaderModifier({ subtitle: toGroup.result?.group.title });

  const { err, fetch } = isAdmin ? toUnit : toGroup;
  const invite = toUnit.result ?? toGroup.result ?? undefined;
  // A poor line says nothing about the invitation: it is waited for.
  const failure = isConnectionError(err) ? undefined : err;
  return (
    <LiveRecord
      record={[invite, !invite && !failure, failure, fetch]}
      refusal={__('errors.not_found.title')}
      Placeholder={Loading}
    >
      {(loaded) => <Details invite={loaded} skipMessage={isAdmin} />}
    </LiveRecord>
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
  const person = profile ?? user ?? (tempUser && { ...tempUser, avatar: null });
  if (!person) return null;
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
