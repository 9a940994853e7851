import type { MemberProfileRecord } from '@protocol';
import dayjs from 'dayjs';

import { __markup, escapeMarkup, joinMarkup } from '@/i18n';

/** Where a person is seen from. Without one it is their plain profile. */
export type MemberContext = 'group' | 'unit';

type Membership = Pick<MemberProfileRecord, 'joinedAt' | 'groupDetails' | 'teamDetails'>;

const month = (date: Date) => escapeMarkup(dayjs(date).format('MMMM YYYY'));

/** What the person is a member of, and since when. */
export function membershipLine(member: Membership, context?: MemberContext) {
  const { groupDetails: group, teamDetails: unit } = member;
  const place =
    context === 'group'
      ? group && __markup('member.details.member_of', { groupName: escapeMarkup(group.title) })
      : context &&
        unit &&
        __markup('member.details.qualified_by', { unitName: escapeMarkup(unit.name) });
  // The server leaves out a group or unit that is none of the viewer's business.
  if (!place)
    return __markup('member.details.member_of_tuvo_since', { date: month(member.joinedAt) });

  const joinedAt = group?.joinedAt ?? unit?.joinedAt;
  if (!joinedAt) return place;
  return joinMarkup(
    [place, __markup('member.details.member_since', { date: month(joinedAt) })],
    ' ',
  );
}
