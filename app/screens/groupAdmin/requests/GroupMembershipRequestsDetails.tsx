import type { GroupInviteRecord } from '@protocol';
import { GroupInviteStatus } from '@protocol/constants';
import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { isConnectionError, useMethod } from '@/api';
import { __, __markup, escapeMarkup, joinMarkup, type Markup } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Loading } from '@/Interface/Loading';
import { MainViewList, useMainViewHeaderModifier } from '@/Interface/MainView';
import { ReadMore } from '@/Interface/ReadMore';
import { LiveRecord } from '@/Interface/States';
import { type ScreenProps, useLeave } from '@/navigation';
import {
  MemberActions,
  MemberBio,
  MemberHeading,
  NotesSection,
  useMember,
} from '@/screens/members';
import { displayName } from '@/utils';

import { AnswerButtons } from './AnswerButtons';
import type { RequestState } from './data';

/** A request to join a group, or an invitation to it: who the person is, and what they wrote. */
export function GroupMembershipRequestsDetails({
  route,
}: ScreenProps<'GroupMembershipRequestsDetails'>) {
  const { _id: inviteId, type } = route.params;
  const { result, err, fetch } = useMethod('v2:groups.inviteDetails', { inviteId });
  useMainViewHeaderModifier({ subtitle: result?.group.title });

  // A poor line says nothing about the request: it is waited for.
  const failure = isConnectionError(err) ? undefined : err;
  return (
    <LiveRecord
      record={[result ?? undefined, !result && !failure, failure, fetch]}
      refusal={__('errors.not_found.title')}
      Placeholder={Loading}
    >
      {(request) => <Details request={request} isInvitation={type === 'invite'} />}
    </LiveRecord>
  );
}

GroupMembershipRequestsDetails.navigationOptions = () => ({
  title: __('groups.membership_request.title'),
  alwaysShowTitle: true,
});

interface DetailsProps {
  request: GroupInviteRecord;
  isInvitation: boolean;
}

function Details({ request, isInvitation }: DetailsProps) {
  const { user, tempUser, team, message } = request;
  const [profile] = useMember(user?._id);
  const leave = useLeave();
  const contactData = { phone: user?.phone?.number, email: user?.emails[0]?.address };
  const person = profile ?? user ?? tempUser;

  return (
    <MainViewList>
      {person && (
        <MemberHeading
          member={person}
          line={describe(request, isInvitation, profile?.joinedAt)}
          isInvited={isInvitation}
        />
      )}
      {profile && (
        <MemberActions
          member={{ ...profile, phone: user?.phone ?? null }}
          contactData={contactData}
        />
      )}
      {!!message && (
        <TalkBubble direction="Up" style={styles.message}>
          <ReadMore selectable variant="HeaderSUltraLight" numberOfLines={6}>
            {message}
          </ReadMore>
        </TalkBubble>
      )}
      {!isInvitation && <AnswerButtons request={request} state={stateOf(request)} onDone={leave} />}
      {team && (
        <NotesSection
          unit={team}
          person={tempUser ? { tempUserId: tempUser._id } : { userId: user?._id }}
        />
      )}
      {profile && <MemberBio member={profile} />}
    </MainViewList>
  );
}

function stateOf({ status }: GroupInviteRecord): RequestState {
  if (status === GroupInviteStatus.ACCEPTED) return 'ACCEPTED';
  return status === GroupInviteStatus.REJECTED ? 'REJECTED' : 'NEW';
}

const day = (date: Date) => dayjs(date).format('LL');

/** Since when the person uses the app, which unit they come through, and how far they are. */
function describe(request: GroupInviteRecord, isInvitation: boolean, joinedAt?: Date) {
  const { team, createdAt, authorizedAt, authorizedBy } = request;
  const accepted = __('groups.membership_request.accepted_list.title');
  const rejected = __('groups.membership_request.rejected_list.title');
  const answer = authorizedAt && [
    stateOf(request) === 'ACCEPTED' ? accepted : rejected,
    day(authorizedAt),
    authorizedBy && displayName(authorizedBy),
  ];
  const asked = !isInvitation && createdAt && [__('system.requested_to_join'), day(createdAt)];
  const progress = answer || asked;

  const date = joinedAt && escapeMarkup(dayjs(joinedAt).format('MMMM YYYY'));
  return joinMarkup(
    [
      date && __markup('member.details.member_of_tuvo_since', { date }),
      team &&
        __markup('member.details.will_be_qualified_by', { unitName: escapeMarkup(team.name) }),
      progress && escapeMarkup(progress.filter(Boolean).join(' ')),
    ].filter((fact): fact is Markup => !!fact),
    ' · ',
  );
}

const styles = StyleSheet.create({ message: { margin: 16 } });
