import type { PayloadAction } from '@reduxjs/toolkit';

import type { ListMethod } from '@/api';
import { createStateSlice } from '@/core/store';
import { isRecord } from '@/utils';

export interface ListChoice {
  method: string;
  params: Record<string, unknown>;
}

/** Lists that need no parameters. Any other can be typed in. */
export const KNOWN_LISTS = {
  People: 'v2:users.listContacts',
  Groups: 'v2:groups.list',
  Units: 'v2:teams.listForAdmin',
  Posts: 'v2:notices.list',
  Inbox: 'notifications.list',
  Blocked: 'v2:users.listBlocked',
} satisfies Record<string, ListMethod>;

const people: ListChoice = { method: KNOWN_LISTS.People, params: {} };

/** Persisted, so that a restart without a server comes back to the same list. */
export const listTest = createStateSlice({
  name: 'listTest',
  persisted: true,
  personal: true,
  initialState: people,
  reducers: { choose: (_, { payload }: PayloadAction<ListChoice>) => payload },
});

/** A list is asked again and again, which a method that changes something must never be. */
export const readsList = (method: string) => /\.list|feed$/i.test(method);

export function parseParams(text: string) {
  try {
    const params: unknown = JSON.parse(text.trim() || '{}');
    return isRecord(params) ? params : undefined;
  } catch {
    return undefined;
  }
}
