/*
 * Lets a person tick helpers of a request and opens a group chat with them. The candidates are
 * read from the live request by chatCandidates, including who is in the chat already, so only the
 * new ticks and the sending are kept as state here. One button serves three cases: starting a
 * chat, adding to it and just going there. Each ends in the same server call, whose answer is the
 * id of the chat to open.
 */
import type { RequestRecord } from '@protocol';
import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';

import { alreadyTold } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { RadioButton } from '@/Interface/Controls';
import { FormHeader } from '@/Interface/Header';
import { Label, type LabelVariant } from '@/Interface/Label';
import { ListItem } from '@/Interface/ListItem';
import { Loading } from '@/Interface/Loading';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { LiveRecord } from '@/Interface/States';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps, useCancel, useLeave } from '@/navigation';
import { toggleItem } from '@/utils';

import { requestServerActions } from '../actions';
import { useRequest } from '../request/useRequest';
import { type ChatCandidate, chatCandidates } from './candidates';

/**
 * Other kinds, such as "agreed", fall back to Grey in Candidate.
 */
const chipVariants: Partial<Record<string, LabelVariant>> = {
  dialog: 'WarningTint',
  admin: 'BlueTint',
};

/** Gathers the helpers of a request in a chat. */
export function RequestGroupChat({ route: { params } }: ScreenProps<'RequestGroupChat'>) {
  const record = useRequest(params._id);
  const [request] = record;
  // Empty until the request is there, so the header can be worked out while LiveRecord still shows
  // its placeholder.
  const groups = request ? chatCandidates(request) : [];
  const inChat = groups
    .flatMap(({ people }) => people)
    .filter(({ isInChat }) => isInChat)
    .map(({ userId }) => userId);
  // Holds only the ticks made on this screen. Members of the chat appear ticked through isInChat
  // and are not added here.
  const [chosen, setChosen] = useState<string[]>([]);
  const [isSending, setSending] = useState(false);
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });

  const toggle = (userId: string) => setChosen(toggleItem(chosen, userId));

  async function confirm() {
    // A second press while the first is under way must not send the call twice.
    if (isSending) return;
    setSending(true);
    // With a and b in the chat and c ticked, only c is sent. With nobody ticked a and b are sent
    // again, which is how the way to an existing chat gets its id.
    const users = chosen.length > 0 ? chosen : inChat;
    const chatId = await requestServerActions.createGroupChat(params._id, users).catch(alreadyTold);
    // Without an id the screen stays open with its ticks, and the button can be pressed again.
    if (!chatId) return setSending(false);
    // isSending stays true from here on, so a late press on the button does nothing while the chat
    // opens.
    leave();
    void Navigate.to('Chat', { _id: chatId });
  }

  const { threadId, participants } = params;
  // Leads to people beyond the server's candidates. Ticks made here are not taken along; only the
  // thread and its participants are.
  function chooseOthers() {
    if (!threadId) return;
    leave();
    void Navigate.to('AddChatMembers', { addChatMembers: true, threadId, participants });
  }

  // One candidate in the chat is enough to tell that it exists. Without a chat somebody has to be
  // ticked before the button works; with one, no ticks simply means going there.
  const isOpen = inChat.length > 0;
  const action = !isOpen
    ? __('requests.create_chat')
    : chosen.length > 0
      ? __('requests.add_to_chat')
      : __('requests.go_to_chat');
  return (
    <MainView>
      <FormHeader
        title={__('form.select_member')}
        cancelling={cancelling}
        action={action}
        disabled={!isOpen && chosen.length === 0}
        processing={isSending}
        onAction={() => void confirm()}
      />
      <LiveRecord
        record={record}
        refusal={__('requests.details.error.general.title')}
        Placeholder={Loading}
      >
        {(_: RequestRecord) => (
          <MainViewScroll>
            {groups.map(({ title, people }) => (
              <Fragment key={title}>
                <Typography role="heading" variant="HeaderS" style={styles.title}>
                  {title}
                </Typography>
                {people.map((candidate, index) => (
                  <Candidate
                    key={candidate.userId}
                    {...candidate}
                    isFirst={index === 0}
                    isLast={index === people.length - 1}
                    isChosen={chosen.includes(candidate.userId)}
                    onPress={() => toggle(candidate.userId)}
                  />
                ))}
              </Fragment>
            ))}
            {!!threadId && !!participants && (
              <Button variant="Transparent" onPress={chooseOthers}>
                {__('requests.select_more_users')}
              </Button>
            )}
          </MainViewScroll>
        )}
      </LiveRecord>
    </MainView>
  );
}

/**
 * isFirst and isLast count within one title's group and leave out the borders at its outer edges,
 * so a lone person has none.
 */
interface CandidateProps extends ChatCandidate {
  isFirst: boolean;
  isLast: boolean;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * Someone already in the chat is shown ticked and faded and has no onPress, so can't be taken out
 * here. The row as a whole is the checkbox for a screen reader, which is why the drawn tick is
 * hidden from it.
 */
function Candidate({ name, avatar, isInChat, status, kind, ...row }: CandidateProps) {
  return (
    <ListItem
      variant="Table"
      role="checkbox"
      aria-checked={isInChat || row.isChosen}
      aria-disabled={isInChat}
      border={{ top: !row.isFirst, bottom: !row.isLast }}
      leftComponent={<Avatar user={{ name }} image={avatar} size={40} />}
      rightComponent={
        <RadioButton aria-hidden indicator="Checkmark" value={isInChat || row.isChosen} />
      }
      onPress={isInChat ? undefined : row.onPress}
      style={isInChat && styles.faded}
    >
      <Typography variant="Labels" color={isInChat ? 'SecondaryGrey' : 'AlmostBlack'}>
        {name}
      </Typography>
      {!!status && (
        <Label variant={chipVariants[kind] ?? 'Grey'} style={styles.chip}>
          {status}
        </Label>
      )}
    </ListItem>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 16, marginBottom: 8, marginHorizontal: 20 },
  chip: { alignSelf: 'flex-start' },
  faded: { opacity: 0.5 },
});
