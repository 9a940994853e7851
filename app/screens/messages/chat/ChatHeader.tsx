/*
 * Draws the chat's header from the thread held in the `chats` store, found by id, with the
 * navigator's props passed on to `StackHeader`. The title, the subject bar and the menu entries
 * all come from that thread. On the right there is one control at most: settings for a group chat,
 * otherwise a menu if the thread brings any options.
 */
import { useSelector } from '@/core/store';
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { dispatchAction, extractSheet } from '@/Interface/Composed';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import {
  type HeaderOptions,
  type NavigatorHeaderProps,
  StackHeader,
  StackHeaderAction,
  StackHeaderBackButton,
} from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Navigate } from '@/navigation';

import { chats } from '../chats';
import { ChatSubjectBar, ChatTitle } from './subject';

/** The chat's people, what it is about, and its menu, as the server composes them. */
export function ChatHeader({
  threadId: _id = '',
  ...props
}: NavigatorHeaderProps & { threadId?: string }) {
  // Selects just this thread. Until it is in the store, the header manages with the navigator's
  // title and has no subject bar or right-hand control.
  const thread = chats.useSelector((all) => all[_id]?.thread);
  // The app's count for threads as a whole, not this chat's, shown on the back button.
  const unread = useSelector(({ appBadge }) => appBadge.threads);
  // The menu entries are extracted from the same tree that carries the title. A group chat doesn't
  // show them, because the settings button is tested first. An entry without `href` is listed but
  // has no press handler, and the mode "negative" gives it the error look.
  const options = thread ? extractSheet(thread.subjectTitle) : [];
  // The title option may be something other than a string, and only a string is passed on.
  const { animatedValue, title }: HeaderOptions = props.options;

  return (
    <StackHeader
      noConnectionBar
      alwaysShowTitle
      border
      animatedValue={animatedValue}
      title={typeof title === 'string' && title}
      titleComponent={thread && <ChatTitle thread={thread} />}
      leftComponent={
        <StackHeaderBackButton onPress={() => void Navigate.back()}>
          <Badge variant="Action" value={unread} />
        </StackHeaderBackButton>
      }
      rightComponent={
        thread?.isGroupChat ? (
          <StackHeaderAction
            aria-label={__('messages.group.settings.title')}
            onPress={() => void Navigate.to('ChatSettings', { _id })}
          >
            <Icons.Settings />
          </StackHeaderAction>
        ) : options.length > 0 ? (
          <ContextMenu
            trigger={
              <StackHeaderAction aria-label={__('system.options')}>
                <Icons.Dots />
              </StackHeaderAction>
            }
          >
            {options.map(({ label, href, mode }) => (
              <ContextMenuItem
                key={label}
                variant={mode === 'negative' ? 'Error' : 'Default'}
                onPress={href ? dispatchAction({ href }) : undefined}
              >
                {label}
              </ContextMenuItem>
            ))}
          </ContextMenu>
        ) : undefined
      }
    >
      {thread?.subjectBar && <ChatSubjectBar tree={thread.subjectBar} />}
    </StackHeader>
  );
}
