/*
 * Maps the tag names of a composed message to the components that draw them. The tree supplies
 * attributes and children as props, while what belongs to the row, such as side, sender and
 * request, reaches the components through MessagePlaceContext. A new tag needs an entry in the
 * table at the end.
 */
import { View } from 'react-native';

import { __ } from '@/i18n';
import type { ComposedProps, Renderers } from '@/Interface/Composed';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { CardRequest } from '@/screens/requests';

import { NavigateToProfile } from '../NavigateToProfile';
import { MessageActionButton } from './MessageActionButton';
import { MessageBox } from './MessageBox';
import { MessageImage } from './MessageImage';
import { useMessagePlace, useWidths } from './place';
import { MessageBody, MessageBodyBold, MessageLabel, MessageReaction } from './texts';

/**
 * Lines up the contents on the side of the row. The name's margin of -6 takes the gap of 10 down
 * to 4, so that it sits close to its message. An empty name becomes false through the double
 * negation, as a bare string may not stand in a View.
 */
function Message({ children }: ComposedProps) {
  const { side, username, userId, groupId } = useMessagePlace();
  const alignItems = ({ left: 'flex-start', right: 'flex-end', center: 'center' } as const)[side];
  return (
    <View style={{ gap: 10, alignItems }}>
      {!!username && (
        <NavigateToProfile userId={userId} groupId={groupId} style={{ marginBottom: -6 }}>
          <Typography variant="Small" color="SecondaryGrey">
            {username}
          </Typography>
        </NavigateToProfile>
      )}
      {children}
    </View>
  );
}

/** The help request that a conversation began with. */
function MessageRequest() {
  const { request, side } = useMessagePlace();
  const { screen } = useWidths();
  // A request that is missing altogether and one without createdAt are both shown as deleted.
  if (!request?.createdAt) {
    return (
      <MessageBox type="action-message">
        <MessageLabel mode="negative">{__('requests.edit.deleted')}</MessageLabel>
      </MessageBox>
    );
  }
  // The card is named after the author, or after the team when there is no author. In a window 390
  // wide it takes 322 on the left side and 360 on the others.
  const { _id, description, createdAt, author, authorTeam } = request;
  return (
    <CardRequest
      _id={_id}
      description={description}
      createdAt={createdAt}
      minorTitle={author ?? authorTeam ?? undefined}
      onPress={() => void Navigate.to('Request', { _id, fromChatList: true })}
      // The whole row, beside the face of who asks.
      style={{ width: screen - (side === 'left' ? 68 : 30), marginHorizontal: 0, marginBottom: 0 }}
    />
  );
}

/** The tags of a message's tree. */
export const messageRenderers: Renderers = {
  message: Message,
  box: MessageBox,
  body: MessageBody,
  b: MessageBodyBold,
  img: MessageImage,
  action: MessageActionButton,
  label: MessageLabel,
  reaction: MessageReaction,
  request: MessageRequest,
};
