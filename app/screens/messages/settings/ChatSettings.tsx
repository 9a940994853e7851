/*
 * Draws the settings of a group chat from the live thread record. The route brings only the thread
 * id; the body and the header menu each look the thread up with useThread and ask the same hook
 * whether the viewer moderates it, so both offer the same actions. The body turns the thread into
 * a member list once per render and shares it between the heading and the rows. Nothing is changed
 * here: taps go out to openMember, askForName, addPeople and leaveChat, and no state is kept.
 */
import type { ThreadRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useUserId } from '@/core/store';
import { __ } from '@/i18n';
import { Avatar, FaceRow } from '@/Interface/Avatar';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { FormItemLink } from '@/Interface/Form';
import { type HeaderOptions, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Loading } from '@/Interface/Loading';
import { MainViewList } from '@/Interface/MainView';
import { TouchablePush } from '@/Interface/Pressable';
import { LiveRecord } from '@/Interface/States';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { displayName } from '@/utils';

import { useThread } from '../chat/useChat';
import { askForName } from './askForName';
import { type ChatMember, membersOf } from './members';
import { openMember } from './openMember';
import { addPeople, leaveChat } from './steps';

/** Who is in a group chat, what it is called, and the way out of it. */
export function ChatSettings({ route }: ScreenProps<'ChatSettings'>) {
  // Handed on whole, not unpacked as in HeaderMenu: LiveRecord deals with a thread that is loading
  // or refused, so Settings can rely on having one.
  const record = useThread(route.params._id);
  return (
    <LiveRecord record={record} refusal={__('errors.no_access')} Placeholder={Loading}>
      {(thread) => <Settings thread={thread} />}
    </LiveRecord>
  );
}

/**
 * Goes by user id. Without a thread the lookup gives undefined, which the double negation turns
 * into false, so nobody counts as a moderator until the thread is there.
 */
const useIsModerator = (thread: ThreadRecord | undefined) => {
  const ownId = useUserId();
  return !!thread?.moderators.some(({ userId }) => userId === ownId);
};

/**
 * The title of the general section belongs to the first action row. That is the row for adding
 * people when a moderator looks, and the row for leaving when anybody else does, so it appears
 * exactly once.
 */
function Settings({ thread }: { thread: ThreadRecord }) {
  const isModerator = useIsModerator(thread);
  // Participants whose person is not known are dropped by membersOf, so the rows and the count in
  // the heading can be fewer than thread.participants.
  const members = membersOf(thread);
  return (
    <MainViewList contentContainerStyle={styles.list}>
      <Heading thread={thread} members={members} isModerator={isModerator} />
      {members.map((member, index) => (
        <FormItemLink
          key={member._id}
          label={index === 0 ? __('system.members') : undefined}
          leftComponent={<Avatar user={member} size={40} />}
          onPress={() => openMember(member, { threadId: thread._id, isModerator })}
        >
          <MemberText member={member} />
        </FormItemLink>
      ))}
      {isModerator && (
        <FormItemLink
          label={__('units.settings.general.title')}
          leftComponent={<Icons.User variant="Add" />}
          onPress={() => addPeople(thread)}
        >
          <Typography variant="Labels">{__('messages.group.settings.add_people')}</Typography>
        </FormItemLink>
      )}
      <FormItemLink
        label={isModerator ? undefined : __('units.settings.general.title')}
        leftComponent={<Icons.Exit color="Error" />}
        rightComponent={null}
        onPress={() => void leaveChat(thread)}
      >
        <Typography variant="Labels" color="Error">
          {__('system.leave_chat')}
        </Typography>
      </FormItemLink>
    </MainViewList>
  );
}

/**
 * A moderator's second line names the role instead of who added them.
 */
function MemberText({ member }: { member: ChatMember }) {
  return (
    <View style={styles.grows}>
      <Typography variant="Labels">{displayName(member)}</Typography>
      <Typography variant="Description" color="SecondaryGrey">
        {member.isModerator
          ? __('messages.group.settings.thread_moderator')
          : __('messages.group.settings.added_by', { name: displayName(member.addedBy) })}
      </Typography>
    </View>
  );
}

interface HeadingProps {
  thread: ThreadRecord;
  members: ChatMember[];
  isModerator: boolean;
}

/**
 * FaceRow gets the whole list and not this number, so the count beside it is right only while
 * FaceRow draws three faces.
 */
const SHOWN_FACES = 3;

/**
 * Without a subject the first names stand in for it, in the order of the rows, such as "Ada, Bo".
 * Moderators can press the name in either case; the extra link below it appears only while there
 * is no name yet.
 */
function Heading({ thread, members, isModerator }: HeadingProps) {
  const { text } = thread.subject;
  const rename = () => askForName(thread._id, text);
  // Five members give 5 - 3 = 2, shown as "+ 2". Three or fewer give zero or less, and no count is
  // drawn.
  const more = members.length - SHOWN_FACES;
  return (
    <View style={styles.heading}>
      <View style={styles.faces}>
        <FaceRow avatars={members} size={48} />
        {more > 0 && (
          <Typography variant="HeaderMLight" color="SecondaryGrey">
            + {more}
          </Typography>
        )}
      </View>
      <TouchablePush disabled={!isModerator} onPress={rename} style={styles.name}>
        <Typography variant="Large" numberOfLines={1}>
          {text || members.map(({ firstname }) => firstname).join(', ')}
        </Typography>
      </TouchablePush>
      {isModerator && !text && (
        <TouchablePush hitSlop={8} onPress={rename}>
          <Typography variant="Small" color="ActionBlue">
            {__('messages.group.settings.rename')}
          </Typography>
        </TouchablePush>
      )}
    </View>
  );
}

/**
 * Looks the thread up again by its id, because the header gets nothing from the screen's body.
 * Until there is a thread no menu is drawn.
 */
function HeaderMenu({ threadId }: { threadId: string }) {
  const [thread] = useThread(threadId);
  // Has to stay above the early return: hooks must run in the same order on every render, which is
  // also why it accepts an undefined thread.
  const isModerator = useIsModerator(thread);
  if (!thread) return null;
  return (
    <ContextMenu
      trigger={
        <StackHeaderAction aria-label={__('system.options')}>
          <Icons.Dots />
        </StackHeaderAction>
      }
    >
      {isModerator && (
        <ContextMenuItem
          icon={<Icons.Pencil />}
          onPress={() => askForName(threadId, thread.subject.text)}
        >
          {__('messages.group.rename.action')}
        </ContextMenuItem>
      )}
      {isModerator && (
        <ContextMenuItem icon={<Icons.User variant="Add" />} onPress={() => addPeople(thread)}>
          {__('messages.group.settings.add_people')}
        </ContextMenuItem>
      )}
      <ContextMenuItem variant="Error" icon={<Icons.Exit />} onPress={() => void leaveChat(thread)}>
        {__('system.leave_chat')}
      </ContextMenuItem>
    </ContextMenu>
  );
}

ChatSettings.navigationOptions = ({ route }: ScreenProps<'ChatSettings'>): HeaderOptions => ({
  title: __('messages.group.settings.title'),
  alwaysShowTitle: true,
  // The options have only the route to go by, so the menu is a component of its own that can use
  // hooks and follow changes of the thread.
  rightComponent: () => <HeaderMenu threadId={route.params._id} />,
});

const styles = StyleSheet.create({
  list: { paddingBottom: 16 },
  grows: { flex: 1 },
  heading: { alignItems: 'center', gap: 8, padding: 16 },
  faces: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { maxWidth: '100%' },
});
