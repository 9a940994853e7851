/*
 * Shows what stands in the place of a chat before its first message, and looks up whether the
 * conversation exists already. With a requestId the help request is drawn as a message in an
 * ordinary chat list; without one the faces of the participants are shown. As soon as an existing
 * thread is found, the route's parameters are changed to point to it.
 */
import type { Person } from '@protocol';
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { coreApiActions, Tracking, useMethod } from '@/api';
import { useMount } from '@/hooks';
import { FaceRow } from '@/Interface/Avatar';
import { Loading } from '@/Interface/Loading';
import { MainViewList } from '@/Interface/MainView';
import { LoadedRecord } from '@/Interface/States';
import { TypographyMarkup } from '@/Interface/Typography';
import { displayName, smartJoin } from '@/utils';

import { plainTree } from '../message/plainTree';
import { ChatList } from './ChatList';

interface NewChatProps {
  participants: readonly Person[];
  requestId?: string;
}

/** What a first message will begin; a conversation that exists already takes its place. */
export function NewChat({ participants, requestId }: NewChatProps) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const userIds = participants.map(({ _id }) => _id);
  // Not asked when a request decides the thread, nor when there is nobody to look for.
  const latest = useMethod(
    'v2:messages.findLatest',
    { participants: userIds, pageSize: 10 },
    { skip: !!requestId || userIds.length === 0 },
  );
  const offer = useMethod('v2:requests.hasOffer', { requestId });
  // With a request only its offer counts: an earlier conversation with the same person is not
  // taken in its place.
  const existing = requestId ? offer.result?.threadId : latest.result?.data.threadId;
  // Changing the parameters keeps the same route, so going back does not lead to the empty chat.
  // It is done in an effect because navigation must not change during drawing.
  useEffect(() => {
    if (existing) navigation.setParams({ _id: existing, newChat: false, participants: [] });
  }, [navigation, existing]);

  if (requestId) return <RequestPreview requestId={requestId} />;
  // Stays on the loading view after a thread is found too, so the faces do not flash up before the
  // new parameters arrive.
  if (existing || latest.loading) return <Loading />;
  return (
    <MainViewList contentContainerStyle={styles.middle}>
      <NewChatPeople people={participants} />
    </MainViewList>
  );
}

/** The help request, as the first message from who asks. */
function RequestPreview({ requestId }: { requestId: string }) {
  const answer = useMethod('v2:requests.single', { requestId });
  // Kept from the first drawing, so the message has the same time on each later one. The list
  // mounts no earlier than this, so the message does not count as new there and does not slide in.
  const [openedAt] = useState(() => new Date());
  useMount(() => {
    Tracking.RespondRequestClicked();
    void coreApiActions.seen('Requests', requestId);
  });
  return (
    <LoadedRecord answer={answer}>
      {({ author, description }) => {
        const message = {
          _id: requestId,
          from: author._id,
          fromUser: author,
          createdAt: openedAt,
          body2: plainTree(description),
        };
        // No loadOlder is passed, which tells the list that nothing older follows: the single
        // message gets its day line and the name at once.
        return <ChatList title={displayName(author)} messages={[message]} />;
      }}
    </LoadedRecord>
  );
}

/** The faces and first names of the people of a chat to come. */
export function NewChatPeople({ people }: { people: readonly Person[] }) {
  if (people.length === 0) return null;
  return (
    <View style={styles.people}>
      <FaceRow avatars={people} size={60} />
      <TypographyMarkup tags={{ main: { variant: 'HeaderMUltraLight', style: styles.names } }}>
        {smartJoin(people, { key: 'firstname', wrapBold: true })}
      </TypographyMarkup>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: 'center' },
  people: { alignItems: 'center', gap: 16, padding: 24 },
  names: { textAlign: 'center' },
});
