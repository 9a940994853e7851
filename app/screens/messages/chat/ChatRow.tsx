/*
 * Draws one message with what belongs around it: the day above it, the sender's face beside it,
 * its time and the state of its delivery. The sender decides the side, and the side in turn
 * decides alignment, name, face and entering animation. The content is built from the message's
 * element tree, and a context hands side, sender and group down to whatever the renderers draw.
 */
import dayjs from 'dayjs';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInLeft, FadeInRight } from 'react-native-reanimated';

import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { useServerComposition } from '@/Interface/Composed';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { dayName } from '../dates';
import { MessagePlaceContext, type Side } from '../message/place';
import { messageRenderers } from '../message/renderers';
import { NavigateToProfile } from '../NavigateToProfile';
import { TimeLabel } from './TimeLabel';
import type { ChatMessage } from './useChat';

export interface ChatRowProps {
  message: ChatMessage;
  isOwn: boolean;
  /** The first message of its day. */
  startsDay: boolean;
  /** The first and the last of several messages in a row by one person. */
  startsRun: boolean;
  /**
   * A message that stands alone between others' messages both starts and ends its run.
   */
  endsRun: boolean;
  /** Came while the chat was open. */
  isNew: boolean;
  groupId?: string;
}

/**
 * The left padding of 53 in the styles depends on this: 15 to the edge, 30 for the face and 8
 * between face and message. Whoever changes one has to change the other.
 */
const FACE = 30;

/** Each new message has the list draw its rows again; most of them have not changed. */
export const ChatRow = memo(function ChatRow(props: ChatRowProps) {
  const { message, isOwn, startsDay, startsRun, endsRun, isNew, groupId } = props;
  const { from, fromUser, body2, body, createdAt, delivery, reason, retry, remove } = message;
  const content = useServerComposition(body2.elements, messageRenderers);
  // A message whose tree yields nothing takes no room at all, and its day line goes with it. The
  // hooks stand above this return, so their order stays the same.
  if (!content) return null;

  // The system is asked for first, so its messages are centred whatever isOwn says.
  const side: Side = from === 'SYSTEM' ? 'center' : isOwn ? 'right' : 'left';
  // The name is given only for the first message of somebody else's run; own and system messages
  // carry none.
  const place = {
    side,
    userId: from,
    groupId,
    username: side === 'left' && startsRun ? fromUser?.firstname : undefined,
    request: body?.[0]?.post,
  };
  // Only what comes while the chat is open slides in, from the side it will stand on. Older rows
  // and system messages appear without movement.
  const entering = isNew && side !== 'center' ? (isOwn ? FadeInRight : FadeInLeft) : undefined;

  // The space below is 8 within a run and 16 at its end, doubled for the system: the last of its
  // run gets 32. The padding is on the outer view, so the face, placed at the bottom of the inner
  // one, lines up with the message. Messages from the server have no delivery and so get neither
  // fading, spinner nor failure line.
  return (
    <View
      {...(side !== 'center' && {
        role: 'article',
        'aria-label': isOwn ? __('system.you') : displayName(fromUser),
      })}
      style={{ paddingBottom: (endsRun ? 16 : 8) * (side === 'center' ? 2 : 1) }}
    >
      {startsDay && <DayLine date={createdAt} />}
      <Animated.View entering={entering?.duration(200)} style={styles[side]}>
        {side === 'left' && endsRun && (
          <NavigateToProfile
            userId={from}
            groupId={groupId}
            label={displayName(fromUser)}
            style={styles.face}
          >
            <Avatar user={fromUser} size={FACE} />
          </NavigateToProfile>
        )}
        <MessagePlaceContext value={place}>
          <TimeLabel time={dayjs(createdAt).format('LT')} side={side}>
            <View style={delivery && delivery !== 'sent' && styles.underway}>{content}</View>
          </TimeLabel>
        </MessagePlaceContext>
        {delivery === 'sending' && <ActivitySpinner size="tiny" style={styles.spinner} />}
        {delivery === 'failed' && (
          <View role="alert" style={styles.failure}>
            <Typography variant="SmallDescription" color="Error">
              {reason || __('messages.not_sent')}
            </Typography>
            <FailureAction onPress={retry}>{__('system.try_again')}</FailureAction>
            <FailureAction onPress={remove}>{__('system.delete')}</FailureAction>
          </View>
        )}
      </Animated.View>
    </View>
  );
});

/**
 * A component of its own, so that a new value from useNow redraws this line and not the whole
 * message.
 */
function DayLine({ date }: { date: Date }) {
  const now = useNow();
  return (
    <Typography variant="Small" color="SecondaryGrey" style={styles.day}>
      {dayName(date, now)}
    </Typography>
  );
}

/**
 * The children have to be a plain string, because they also serve as the accessible name.
 */
const FailureAction = ({ onPress, children }: { onPress?: () => void; children: string }) => (
  <TouchablePush aria-label={children} hitSlop={{ top: 12, bottom: 12 }} onPress={onPress}>
    <Typography variant="SmallDescriptionBold" color="ActionBlue">
      {children}
    </Typography>
  </TouchablePush>
);

const styles = StyleSheet.create({
  day: { paddingTop: 8, paddingBottom: 16, textAlign: 'center' },
  center: { alignItems: 'center', paddingHorizontal: 16 },
  left: { alignItems: 'flex-start', paddingLeft: 53, paddingRight: 15 },
  right: { alignItems: 'flex-end', paddingHorizontal: 15 },
  face: { position: 'absolute', left: 15, bottom: 0, borderRadius: FACE / 2 },
  underway: { opacity: 0.6 },
  spinner: { marginTop: 4 },
  failure: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 16,
    marginTop: 4,
  },
});
