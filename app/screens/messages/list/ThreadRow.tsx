/*
 * Draws one conversation as a row that can be swiped open, and carries out archiving and marking
 * as read or unread. The content comes as elements from the server; subjectRenderers turns them
 * into components, and RowContext gives those the state of the row. An action that takes the
 * conversation out of the list goes through leaveAnd, which animates the row away before it calls
 * the server. Marking does so in the unread list, and elsewhere it just closes the row and sends
 * the request.
 */
import type { ThreadRow as ThreadRecord } from '@protocol';
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { alreadyTold, ErrorAlert } from '@/api';
import { archivePopActions, useDispatch } from '@/core/store';
import { useLayoutAnimation } from '@/hooks';
import { __ } from '@/i18n';
import { useServerComposition } from '@/Interface/Composed';
import { Icons } from '@/Interface/Icons';
import type { RowProps } from '@/Interface/MainView';
import { Fade, SLIDE_DURATION, SwipeRow } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { sleep } from '@/utils';

import { threadServerActions } from '../actions';
import { useHasUnsent } from '../chats';
import { RowContext, subjectRenderers } from './subject';

/**
 * Used both for the fade and for the wait in leaveAnd, so the row is taken out when it has
 * finished shrinking. If the two differed, it would vanish too early or leave a gap.
 */
const SHRINK_DURATION = 280;
const POP_DELAY = 200;

type ThreadRowProps = RowProps<ThreadRecord> & { isArchived?: boolean; isUnread?: boolean };

/**
 * Reads the flag from the first element alone. A thread without elements, or whose first one is
 * plain text, counts as having no news.
 */
const hasNews = ({ subjectThread }: ThreadRecord) => {
  const [subject] = subjectThread.elements;
  return subject?.type === 'element' && Boolean(subject.attributes?.hasUpdates);
};

/** One conversation of a list. A swipe, or a screen reader's menu, offers what can be done with it. */
export function ThreadRow(props: ThreadRowProps) {
  const { _id, subjectThread, updatedAt, isArchived = false, isUnread = false, onPress } = props;
  const hasUpdates = hasNews(props);
  const hasUnsent = useHasUnsent(_id);
  const [isOpen, setIsOpen] = useState(false);
  // A row goes from shown to leaving, which fades it, to gone, which renders nothing, and back to
  // shown once the work has ended.
  const [phase, setPhase] = useState<'shown' | 'leaving' | 'gone'>('shown');
  const { main } = useTheme();
  const animateLayout = useLayoutAnimation();
  const dispatch = useDispatch();
  const subject = useServerComposition(subjectThread.elements, subjectRenderers);

  /** The row makes room first. What the work leaves in the list shows again: all, when it fails. */
  async function leaveAnd(work: () => Promise<unknown>) {
    // The order matters: the row slides shut, shrinks, and only then gives up its place. The
    // layout animation has to be set up right before the change that removes it, so that the rows
    // below glide up.
    setIsOpen(false);
    await sleep(SLIDE_DURATION);
    setPhase('leaving');
    await sleep(SHRINK_DURATION);
    animateLayout();
    setPhase('gone');
    // The rejection is dealt with here so that the next line still runs and a failed action
    // doesn't leave the row hidden.
    await work().catch(alreadyTold);
    setPhase('shown');
  }

  const archive = () =>
    void leaveAnd(() => {
      // The timer starts together with the request, when the row is already gone, and doesn't wait
      // for the answer.
      setTimeout(() => dispatch(archivePopActions.setArchivePop('threads')), POP_DELAY);
      // The flag is the state wanted: true puts an inbox row into the archive, false brings an
      // archived one back.
      return threadServerActions.archive(_id, !isArchived);
    });

  function mark() {
    const work = () =>
      threadServerActions[hasUpdates ? 'read' : 'unread'](_id).catch((error) => {
        // Tells of the error and throws it again, so that both callers below still see a failure
        // and not a success.
        ErrorAlert(error);
        throw error;
      });
    // In the unread list, a conversation that has been read no longer belongs, so the row leaves.
    // In the inbox it keeps its place.
    if (isUnread) return void leaveAnd(work);
    setIsOpen(false);
    work().catch(alreadyTold);
  }

  // Comes after all the hooks, since their number must not change between renders.
  if (phase === 'gone') return null;
  const archiveLabel = __(isArchived ? 'action.move_to_inbox' : 'messages.archive.action');
  const markLabel = __(hasUpdates ? 'system.read' : 'system.unread');
  // An archived row has one action and takes 136, any other has two and takes 200. The swipe
  // distance and the panel behind share this value, so the opened row uncovers the panel exactly.
  const width = isArchived ? 136 : 200;

  return (
    <Fade shown={phase === 'shown'} duration={SHRINK_DURATION} hiddenScale={0.7}>
      <SwipeRow distance={width} isOpen={isOpen} onChange={setIsOpen}>
        <TouchablePush
          scale={0.99}
          onPress={isOpen ? () => setIsOpen(false) : onPress}
          accessibilityActions={[
            { name: 'archive', label: archiveLabel },
            ...(isArchived ? [] : [{ name: 'mark', label: markLabel }]),
          ]}
          onAccessibilityAction={({ nativeEvent }) =>
            nativeEvent.actionName === 'archive' ? archive() : mark()
          }
          style={{ backgroundColor: main.backgroundColor }}
        >
          <RowContext value={{ hasUpdates, hasUnsent, isArchive: isArchived, updatedAt }}>
            {subject}
          </RowContext>
        </TouchablePush>
        {Platform.OS === 'web' && <Options isOpen={isOpen} onChange={setIsOpen} />}
      </SwipeRow>
      {isOpen && (
        <View style={[styles.behind, { width }]}>
          <TouchablePush variant="Primary" onPress={archive} style={styles.action}>
            <Icons.Archive color="White" />
            <Typography variant="SmallDescription" color="White">
              {archiveLabel}
            </Typography>
          </TouchablePush>
          {!isArchived && (
            <TouchablePush variant="Secondary" onPress={mark} style={styles.action}>
              {hasUpdates ? <Icons.MailOpen /> : <Icons.MailUnread />}
              <Typography variant="SmallDescription">{markLabel}</Typography>
            </TouchablePush>
          )}
        </View>
      )}
    </Fade>
  );
}

/** Opens the row where there is no finger to swipe it. It shows once the keyboard gets there. */
function Options({ isOpen, onChange }: { isOpen: boolean; onChange: (isOpen: boolean) => void }) {
  // Without focus the button is transparent and ignores the pointer, but it stays in the tree.
  // That is what lets the keyboard reach it and make it appear.
  const [isFocused, setIsFocused] = useState(false);
  return (
    <TouchablePush
      variant="Secondary"
      aria-label={__('system.options')}
      aria-expanded={isOpen}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      onPress={() => onChange(!isOpen)}
      style={[styles.options, !isFocused && styles.unseen]}
    >
      <Icons.Dots size={18} />
    </TouchablePush>
  );
}

export const ArchivedThreadRow = (props: RowProps<ThreadRecord>) => (
  <ThreadRow {...props} isArchived />
);
export const UnreadThreadRow = (props: RowProps<ThreadRecord>) => <ThreadRow {...props} isUnread />;

const styles = StyleSheet.create({
  behind: { position: 'absolute', zIndex: -1, top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  options: { position: 'absolute', right: 8, bottom: 8, padding: 8, borderRadius: 17 },
  unseen: { opacity: 0, pointerEvents: 'none' },
});
