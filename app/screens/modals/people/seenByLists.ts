/*
 * Finds the fetch options for a subject and a filter in two tables of the same shape, one for
 * posts and one for requests. The tables are built once, so the same choice gives the same object
 * on every render.
 */
import type { DataFetchOptions } from '@/api';

export type SeenFilter = 'SEEN' | 'NOT_SEEN';

/** A post, or else a help request. */
export interface SeenSubject {
  noticeId?: string;
  requestId?: string;
  searchValue?: string;
}

/**
 * Spells out four method names, so a misspelt one in the tables does not compile.
 */
export type SeenByMethod = `v2:${'notices' | 'requests'}.${'listSeenBy' | 'listNotSeen'}`;
type SeenByLists = Record<SeenFilter, DataFetchOptions<SeenByMethod, SeenSubject>>;

const ofPost = ({ noticeId = '', searchValue: keyword = '' }: SeenSubject) => ({
  noticeId,
  keyword,
});
const ofRequest = ({ requestId = '', searchValue: keyword = '' }: SeenSubject) => ({
  requestId,
  keyword,
});

const postLists: SeenByLists = {
  SEEN: { key: 'Notices.SeenBy.List', name: 'v2:notices.listSeenBy', params: ofPost, pageSize: 40 },
  NOT_SEEN: { key: 'Notices.NotSeenBy.List', name: 'v2:notices.listNotSeen', params: ofPost },
};

const requestLists: SeenByLists = {
  SEEN: { key: 'Request.SeenBy.List', name: 'v2:requests.listSeenBy', params: ofRequest },
  NOT_SEEN: { key: 'Request.NotSeenBy.List', name: 'v2:requests.listNotSeen', params: ofRequest },
};

/**
 * A notice id decides for the post lists, even beside a request id; a subject with neither falls
 * to the request lists.
 */
export const seenByList = ({ noticeId }: SeenSubject, filter: SeenFilter) =>
  (noticeId ? postLists : requestLists)[filter];
