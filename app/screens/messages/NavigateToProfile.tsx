/*
 * Makes its children a link to a person's page, passing along the group and a `fromChat` flag.
 * Without a `userId` the link is disabled, and the handler checks again, which also narrows the
 * type for the route params.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { TouchablePush } from '@/Interface/Pressable';
import { Navigate } from '@/navigation';

interface NavigateToProfileProps {
  userId?: string;
  groupId?: string;
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Opens a person's page, as a member of the group that the conversation belongs to. */
export function NavigateToProfile({
  userId,
  groupId,
  label,
  style,
  children,
}: NavigateToProfileProps) {
  return (
    <TouchablePush
      scale={0.97}
      role="link"
      aria-label={label}
      disabled={!userId}
      onPress={() => userId && void Navigate.to('Member', { _id: userId, groupId, fromChat: true })}
      style={style}
    >
      {children}
    </TouchablePush>
  );
}
