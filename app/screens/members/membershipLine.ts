import type { MemberProfileRecord } from '@protocol';
import dayjs from 'dayjs';

import { __markup, escapeMarkup, joinMarkup, type Markup } from '@/i18n';

/** Where a person is seen from. Without one it is their plain profile. */
export type MemberContext = 'group' | 'unit' | 'invite';

type Membership = Pick<MemberProfileRecord, 'joinedAt' | 'groupDetails' | 'teamDetails'>;

const month = (date: Date) => escapeMarkup(dayjs(date).format('MMMM YYYY'));

const memberSince = (date: Date) =>
  __markup('member.details.member_of_tuvo_since', { date: month(date) });

/** What the person is a member of, and since when. */
export function membershipLine(member: Membership, context?: MemberContext) {
  const { groupDetails: group, teamDetails: unit } = member;
  const place =
    context === 'group'
      ? group && __markup('member.details.member_of', { groupName: escapeMarkup(group.title) })
      : context === 'unit' &&
        unit &&
        __markup('member.details.qualified_by', { unitName: escapeMarkup(unit.name) });
  // The server leaves out a group or unit that is none of the viewer's business.
  if (!place) return memberSince(member.joinedAt);

  const joinedAt = group?.joinedAt ?? unit?.joinedAt;
  if (!joinedAt) return place;
  return joinMarkup(
    [place, __markup('member.details.member_since', { date: month(joinedAt) })],
    ' ',
  );
}

interface Newcomer {
  /** Missing for somebody without an account. */
  joinedAt?: Date;
  /** The unit that will take them in. */
  unit?: { name: string };
  /** How far the invitation or request has come. */
  progress?: string;
}

/** The same line for somebody who is invited or asks to come in. */
export const newcomerLine = ({ joinedAt, unit, progress }: Newcomer) =>
  joinMarkup(
    [
      joinedAt && memberSince(joinedAt),
      unit &&
        __markup('member.details.will_be_qualified_by', { unitName: escapeMarkup(unit.name) }),
      progress && escapeMarkup(progress),
    ].filter((fact): fact is Markup => !!fact),
    ' · ',
  );
