/*
 * Leads through three steps: choosing members, writing a message and a closing summary. The chosen
 * members live in a store slice, because a separate screen shows them too, while the message and
 * the sending state are held by RequestTip, above the steps. Members toggles people in the slice,
 * the header of the form calls send, and the summary appears only after the tip was accepted.
 */
import type { RequestRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { alreadyTold, defineList, useDataFetch } from '@/api';
import { newSeed } from '@/core/base/newSeed';
import { useMount } from '@/hooks';
import { __, __markup } from '@/i18n';
import { FaceRow } from '@/Interface/Avatar';
import { FormTextInput } from '@/Interface/Form';
import { createHeaderStackNavigator, StackHeaderAction } from '@/Interface/Header';
import { Illustration } from '@/Interface/Illustrations';
import { Loading } from '@/Interface/Loading';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { PeopleChoice, SearchHeader } from '@/Interface/People';
import { TouchablePush } from '@/Interface/Pressable';
import { FullScreenMessage, LiveRecord } from '@/Interface/States';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps, useCancel, useLeave } from '@/navigation';
import { displayName, smartJoin } from '@/utils';

import { requestServerActions } from '../actions';
import { useRequest } from '../request/useRequest';
import { requestSelectedMembers } from '../slices';

/**
 * The members who can be suggested, fetched for a filter that is passed on unchanged as the
 * parameters.
 */
const suggestions = defineList({
  key: 'Request.Tip.SuggestUsers',
  name: 'v2:groups.listMembersForTipRequest',
  params: (filter: { groupId: string; requestId: string; exclude: string[]; keyword?: string }) =>
    filter,
});

/**
 * None of the steps takes parameters; what they share comes from the component around them and
 * from the store.
 */
const Stack = createHeaderStackNavigator<{
  Members: undefined;
  Form: undefined;
  Summary: undefined;
}>();

/** Tells members of the group about a request that may be for them. */
export function RequestTip({ route: { params } }: ScreenProps<'RequestTip'>) {
  // Read here but unwrapped inside the first step, where LiveRecord deals with loading and
  // refusal.
  const record = useRequest(params._id);
  const chosen = requestSelectedMembers.useSelector();
  const { clearMembers } = requestSelectedMembers.useActions();
  // The slice outlives this screen, so people chosen for an earlier tip would otherwise still be
  // selected.
  useMount(() => void clearMembers());
  // Kept outside the steps, so the text survives going back to the members and returning to the
  // form.
  const [message, setMessage] = useState('');
  const [isSending, setSending] = useState(false);
  // Goes along with the tip and stays the same until one has been accepted. A new attempt after a
  // failure therefore carries the seed of the first, and alreadyTold handles the rejected call.
  const [seed, setSeed] = useState(newSeed);
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });

  const showChosen = () => void Navigate.to('RequestTipMembersSelected');

  // The step to show next is passed in, because the navigation object is known only to the
  // screen's options.
  async function send(onSent: () => void) {
    // A second press during sending would otherwise send the tip twice.
    if (isSending) return;
    setSending(true);
    // Only the ids are sent, in the order in which the people were chosen.
    const userIds = chosen.map(({ _id }) => _id);
    const isSent = await requestServerActions
      .tip(seed, params._id, userIds, message)
      .catch(alreadyTold);
    // Reset before the result is looked at, so that the button works again after a failure as
    // well.
    setSending(false);
    // Without success the form stays, with the same people, message and seed.
    if (!isSent) return;
    // Whoever comes back to the form sends another tip.
    setSeed(newSeed);
    onSent();
  }

  // Checked in both headers, not just the first: the selection is shared with the screen that the
  // form's row of faces opens, so it can become empty after the first step.
  const isNobody = chosen.length === 0;
  // The summary has neither header nor back gesture, so its dismissal is the way out and leaves
  // the whole flow, not just the last step.
  return (
    <Stack.Navigator screenOptions={{ alwaysShowTitle: true, border: true }}>
      <Stack.Screen
        name="Members"
        options={({ navigation }) =>
          ({
            title: __('form.select_member'),
            leftComponent: (
              <StackHeaderAction {...cancelling}>{__('system.cancel')}</StackHeaderAction>
            ),
            rightComponent: (
              <StackHeaderAction
                bold
                disabled={isNobody}
                onPress={() => navigation.navigate('Form')}
              >
                {__('system.next')}
              </StackHeaderAction>
            ),
          }) as object
        }
      >
        {() => (
          <LiveRecord
            record={record}
            refusal={__('requests.details.error.general.title')}
            Placeholder={Loading}
          >
            {(request: RequestRecord) => <Members request={request} onPressChosen={showChosen} />}
          </LiveRecord>
        )}
      </Stack.Screen>
      <Stack.Screen
        name="Form"
        options={({ navigation }) =>
          ({
            title: __('requests.tip.form.title'),
            rightComponent: (
              <StackHeaderAction
                bold
                disabled={isNobody}
                processing={isSending}
                onPress={() => void send(() => navigation.navigate('Summary'))}
              >
                {__('system.send')}
              </StackHeaderAction>
            ),
          }) as object
        }
      >
        {() => (
          <MainViewScroll keyboardShouldPersistTaps="handled">
            {!isNobody && (
              <TouchablePush onPress={showChosen} style={styles.chosen}>
                <FaceRow avatars={chosen} size={chosen.length > 1 ? 54 : 60} />
                <Typography variant="Labels" style={styles.names}>
                  {chosen.length === 1
                    ? displayName(chosen[0])
                    : smartJoin(chosen.map(({ firstname }) => firstname))}
                </Typography>
              </TouchablePush>
            )}
            <FormTextInput
              autoFocus
              aria-label={__('requests.tip.form.placeholder')}
              placeholder={__('requests.tip.form.placeholder')}
              numberOfLines={8}
              value={message}
              onChangeText={setMessage}
            />
          </MainViewScroll>
        )}
      </Stack.Screen>
      <Stack.Screen name="Summary" options={{ headerShown: false, gestureEnabled: false }}>
        {() => (
          <FullScreenMessage
            illustration={<Illustration.ManOnACycle width="100%" height="100%" />}
            title={__('requests.tip.summary.title')}
            description={__markup('requests.tip.summary.description')}
            onDismiss={leave}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
}

interface MembersProps {
  /**
   * Already loaded: this step is drawn by LiveRecord, which passes the record in.
   */
  request: RequestRecord;
  onPressChosen: () => void;
}

function Members({ request, onPressChosen }: MembersProps) {
  // Read from the slice again rather than passed down, so that a tap on a person updates the
  // search header and the marks in the list together.
  const chosen = requestSelectedMembers.useSelector();
  // One handler serves both ways: a person already in the slice is taken out, a new one is added
  // at the end.
  const { toggleMember } = requestSelectedMembers.useActions();
  const [search, setSearch] = useState('');
  // The filter follows the search text, so typing asks for another list. An empty search is sent
  // as no keyword at all. The author is excluded, since there is no point in telling them about
  // their own request.
  const list = useDataFetch(suggestions, {
    groupId: request.group._id,
    requestId: request._id,
    exclude: [request.author._id],
    keyword: search || undefined,
  });
  return (
    <MainView>
      <SearchHeader
        placeholder={__('requests.tip.members.search')}
        selected={chosen}
        onSearch={setSearch}
        onPress={onPressChosen}
      />
      <View style={styles.list}>
        <PeopleChoice
          isMultiple
          list={list}
          search={search}
          isSelected={({ _id }) => chosen.some((person) => person._id === _id)}
          describe={({ fromUnit }) => fromUnit?.name}
          onPress={toggleMember}
        />
      </View>
    </MainView>
  );
}

/**
 * The list takes the height that the search header leaves.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  chosen: { alignItems: 'center', gap: 8, padding: 16 },
  names: { textAlign: 'center' },
});
