/*
 * Lays out the full page of a person, with sections that depend on the context in which they are
 * seen. An invited person gets the newcomer's line, a group shows units and requests, a unit shows
 * groups, tags and notes. The heading, the actions and the bio stand in every context. Which unit
 * is looked at is the caller's to keep: the switcher only reports a new one through onChangeUnit.
 */
import type { GroupInviteRecord, MemberProfileRecord } from '@protocol';

import { ActivitySpinner } from '@/Interface/Loading';
import { MainViewList } from '@/Interface/MainView';

import { CustomFieldsLink } from './fields/CustomFieldsLink';
import { MemberActions } from './MemberActions';
import { MemberBio } from './MemberBio';
import { MemberHeading } from './MemberHeading';
import { type MemberContext, membershipLine, newcomerLine } from './membershipLine';
import { NotesSection } from './notes/NotesSection';
import { administeredUnits } from './sections/administration';
import { MemberGroups } from './sections/MemberGroups';
import { MemberRequestsSection } from './sections/MemberRequestsSection';
import { MemberTags } from './sections/MemberTags';
import { MemberUnits } from './sections/MemberUnits';
import { UnitSwitcher } from './sections/UnitSwitcher';

interface MemberScreenProps {
  member: MemberProfileRecord;
  context?: MemberContext;
  /** By which the person is to come in. */
  invite?: GroupInviteRecord | null;
  /** As whose admin the viewer sees the person. */
  unitId?: string;
  onChangeUnit: (unitId: string) => void;
}

export function MemberScreen({ member, context, invite, unitId, onChangeUnit }: MemberScreenProps) {
  const isInvited = context === 'invite';
  // Without a context, or for somebody only invited, there is no contact data and MemberActions
  // draws no chips. Otherwise the first e-mail address is used, if there is any.
  const contactData =
    context && !isInvited
      ? { phone: member.phone?.number, email: member.emails?.[0]?.address }
      : undefined;
  const unit = member.teamDetails;
  // Whether the chosen unit is among those that administeredUnits finds for the member. After a
  // switch from unit a to unit b, teamDetails may still be that of a; the ids then differ and the
  // spinner shows in place of the tags, notes and fields until the record of b is there.
  const administers = administeredUnits(member).some(({ _id }) => _id === unitId);
  return (
    <MainViewList>
      <MemberHeading
        {...{ member, isInvited }}
        line={
          isInvited
            ? newcomerLine({ joinedAt: member.joinedAt, unit: invite?.team })
            : membershipLine(member, context)
        }
      />
      <MemberActions {...{ member, contactData }} />
      {context === 'group' && (
        <>
          <MemberUnits member={member} />
          <MemberRequestsSection member={member} />
          {unitId && <UnitSwitcher {...{ member, unitId }} onChoose={onChangeUnit} />}
          {administers &&
            // What the record says of another unit must not stand under this one's name.
            (unit && unit._id === unitId ? (
              <>
                <MemberTags member={member} />
                <NotesSection unit={unit} person={{ userId: member._id }} />
                <CustomFieldsLink member={member} />
              </>
            ) : (
              <ActivitySpinner />
            ))}
        </>
      )}
      {context === 'unit' && (
        <>
          <CustomFieldsLink member={member} />
          <MemberGroups member={member} />
          <MemberTags member={member} />
          {unit && <NotesSection unit={unit} person={{ userId: member._id }} />}
        </>
      )}
      <MemberBio member={member} />
    </MainViewList>
  );
}
