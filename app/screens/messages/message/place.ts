import type { MessageRecord } from '@protocol';
import { createContext, use } from 'react';

import { useDimensions } from '@/hooks';

export type Side = 'left' | 'right' | 'center';

/** What the parts of a message need to know of the row that they stand in. */
export interface MessagePlace {
  side: Side;
  /** The sender, where their name stands over the message. */
  username?: string;
  userId?: string;
  groupId?: string;
  request?: NonNullable<MessageRecord['body']>[number]['post'];
}

export const MessagePlaceContext = createContext<MessagePlace>({ side: 'left' });
export const useMessagePlace = () => use(MessagePlaceContext);

/** What the nearest box makes of a text: a bubble's, a card's, or a lone emoji. */
export const BoxContext = createContext<'bubble' | 'card' | 'emoji' | 'bare'>('bare');
export const useBox = () => use(BoxContext);

export const useWidths = () => {
  const { width } = useDimensions();
  return { card: Math.min(width - 100, 264), bubble: Math.min(width - 100, 480), screen: width };
};
