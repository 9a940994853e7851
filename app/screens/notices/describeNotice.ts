import type { NoticeRecord } from '@protocol';

import { displayName, smartJoin } from '@/utils';

/** Where and by whom a post was written, in the words of its card and its screen. */
export function describeNotice({ group, teams, ownerTeam, author }: NoticeRecord) {
  return {
    place: group?.title || smartJoin(teams, { key: 'name' }) || ownerTeam?.name || '',
    name: displayName(author),
  };
}
