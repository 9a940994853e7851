/*
 * Defines three lists over one server method, which differ in cache key and filter.
 */
import type { MethodArgs } from '@protocol';

import { defineList, type ListKey } from '@/api';

type Filter = MethodArgs<'v2:groups.listRequestsToJoin'>[0]['filter'];

/**
 * Each filter needs a key of its own, or the lists would share one entry.
 */
const requestList = (key: ListKey, filter: Filter) =>
  defineList({
    key,
    name: 'v2:groups.listRequestsToJoin',
    params: ({ groupId }: { groupId: string }) => ({ groupId, filter }),
  });

/** The requests to join a group, by what became of them. */
export const requestLists = {
  NEW: requestList('GroupMembershipRequests.List.New', 'NEW_INVITES'),
  ACCEPTED: requestList('GroupMembershipRequests.List.Accepted', 'ACCEPTED_INVITES'),
  REJECTED: requestList('GroupMembershipRequests.List.Rejected', 'REJECTED_INVITES'),
};

/**
 * Derived from the lists, so a new list adds its state here.
 */
export type RequestState = keyof typeof requestLists;
