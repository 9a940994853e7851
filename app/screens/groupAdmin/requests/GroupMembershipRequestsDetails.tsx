/*
 * Loads one request or invitation by the id in the route and lays out the person, their message,
 * the answer buttons and the notes. The outer component owns this fetch and shows NotFound when
 * the record names neither a user nor a tempUser, so Details has somebody to show. Details then
 * looks up the profile by user id, and the member actions and bio wait for it. Answering ends in
 * onDone, which leaves the screen.
 */
import type { GroupInviteRecord } from '@protocol';
import { GroupInviteStatus } from '@protocol/constants';
import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { DataFetch, useMethod } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { MainViewList, useMainViewHeaderModifier } from '@/Interface/MainView';
import { ReadMore } from '@/Interface/ReadMore';
import { LoadedRecord, NotFound } from '@/Interface/States';
import { useTheme } from '@/Interface/Theme';
import { type ScreenProps, useLeave } from '@/navigation';
import {
  MemberActions,
  MemberBio,
  MemberHeading,
  newcomerLine,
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
  const answer = useMethod('v2:groups.inviteDetails', { inviteId: route.params._id });
  // This hook runs on each render, also before the answer is there, hence the optional chaining:
  // the subtitle is undefined until the group's title is known.
  useMainViewHeaderModifier({ subtitle: answer.result?.group.title });
  return (
    <LoadedRecord answer={answer}>
      {(request) =>
        // Only those who look after the unit's part of the group learn whom it is about.
        request.user || request.tempUser ? <Details request={request} /> : <NotFound />
      }
    </LoadedRecord>
  );
}

// A function, so the title is looked up when the options are asked for and not while the module
// loads.
GroupMembershipRequestsDetails.navigationOptions = () => ({
  title: __('groups.membership_request.title'),
  alwaysShowTitle: true,
});

function Details({ request }: { request: GroupInviteRecord }) {
  const { user, tempUser, team, message, isInviteToJoin: isInvitation } = request;
  // A tempUser has no member id to look up, but a hook can't be skipped, so useMember is then
  // called with undefined.
  const [profile] = useMember(user?._id);
  const leave = useLeave();
  const { talkBubble } = useTheme();
  const [isRefreshing, refresh] = useProcessing();
  // Without a user both fields are undefined, and an empty emails list leaves just the email
  // undefined.
  const contactData = { phone: user?.phone?.number, email: user?.emails[0]?.address };
  // The profile wins once it has loaded; until then the heading makes do with the user or tempUser
  // that came with the request.
  const person = profile ?? user ?? tempUser;

  // An invitation has nothing to approve here, so it gets neither a progress line nor answer
  // buttons. Notes are looked up by tempUserId whenever there is a tempUser, and by userId
  // otherwise.
  return (
    <MainViewList
      refreshing={isRefreshing}
      onRefresh={() => void refresh(() => DataFetch.reload('Member.Notes.List'))}
    >
      {person && (
        <MemberHeading
          member={person}
          line={newcomerLine({
            joinedAt: profile?.joinedAt,
            unit: team,
            progress: isInvitation ? undefined : describeProgress(request),
          })}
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
          <ReadMore
            selectable
            variant="HeaderSUltraLight"
            numberOfLines={6}
            backgroundColor={talkBubble.backgroundColor}
          >
            {message}
          </ReadMore>
        </TalkBubble>
      )}
      {!isInvitation && (
        <AnswerButtons
          request={request}
          state={stateOf(request)}
          onDone={leave}
          style={styles.answer}
        />
      )}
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

/**
 * Any status other than ACCEPTED and REJECTED counts as NEW, so a status added to the protocol
 * would land there too.
 */
function stateOf({ status }: GroupInviteRecord): RequestState {
  if (status === GroupInviteStatus.ACCEPTED) return 'ACCEPTED';
  return status === GroupInviteStatus.REJECTED ? 'REJECTED' : 'NEW';
}

/** "Approved June 3, 2026, Kari Nordmann", or since when the person has been asking. */
function describeProgress(request: GroupInviteRecord) {
  const { createdAt, authorizedAt, authorizedBy } = request;
  // The check on createdAt matters because dayjs(undefined) means the current time, which would
  // pass today off as the date of the request.
  if (!authorizedAt)
    return createdAt && `${__('system.requested_to_join')} ${dayjs(createdAt).format('LL')}`;
  // From here on authorizedAt is set, so there are two wordings left: whatever is not ACCEPTED
  // reads as rejected.
  const state = stateOf(request) === 'ACCEPTED' ? 'accepted' : 'rejected';
  const answer = `${__(`groups.membership_request.${state}`)} ${dayjs(authorizedAt).format('LL')}`;
  return authorizedBy ? `${answer}, ${displayName(authorizedBy)}` : answer;
}

const styles = StyleSheet.create({
  message: { marginTop: 16, marginHorizontal: 16 },
  answer: { marginTop: 16 },
});
