import type { NoticeRecord } from '@protocol';

import { DataFetch, defineList, type ListId } from '@/api';

const inGroup = ({ groupId }: { groupId?: string }) => ({
  groupIds: groupId ? [groupId] : undefined,
});

/** The posts of all the person's groups and units, or of one group. */
export const noticesList = defineList({
  key: 'Notices.List',
  name: 'v2:notices.list',
  params: inGroup,
  refreshOnScreen: 'Notices',
  autoRefresh: 25_000,
  initialDelay: 500,
});

export const noticesArchive = defineList({
  key: 'Notices.Archive.List',
  name: 'v2:notices.listHidden',
  params: inGroup,
  refreshOnScreen: 'NoticesArchive',
  autoRefresh: 25_000,
});

type ListOfNotices = ListId<'v2:notices.list' | 'v2:notices.listHidden'>;

/** Where a post stands until it is archived. */
export const currentLists: ListOfNotices[] = [noticesList, 'Home.Feed', 'Group.Feed'];
export const allLists: ListOfNotices[] = [...currentLists, noticesArchive];

/** The post as a card holds it, if any does. */
export const findListedNotice = (noticeId: string): NoticeRecord | undefined =>
  allLists.map((list) => DataFetch.getItem(list, noticeId)).find(Boolean);

/** Brings the post's cards up to date with a fresher record. */
export function updateListedNotice(notice: NoticeRecord) {
  for (const list of allLists) DataFetch.updateItem(list, notice._id, notice);
}
