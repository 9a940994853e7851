import type { NoticeRecord } from '@protocol';

import { displayName, fromNowCustom, smartJoin } from '@/utils';

/** Where, by whom and when a post was written, in the words of its card and its screen. */
export function describeNotice({ group, teams, ownerTeam, author, createdAt }: NoticeRecord) {
  return {
    place: group?.title || smartJoin(teams, { key: 'name' }) || ownerTeam?.name || '',
    name: displayName(author),
    age: fromNowCustom(createdAt, { short: true, simple: true }),
  };
}
