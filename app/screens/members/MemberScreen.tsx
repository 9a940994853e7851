import type { MemberProfileRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { MainViewList } from '@/Interface/MainView';

import { CustomFieldsLink } from './fields/CustomFieldsLink';
import { MemberActions } from './MemberActions';
import { MemberBio } from './MemberBio';
import { MemberHeader } from './MemberHeader';
import type { MemberContext } from './membershipLine';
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
  /** As whose admin the viewer sees the person. */
  unitId?: string;
  onChangeUnit: (unitId: string) => void;
}

export function MemberScreen({ member, context, unitId, onChangeUnit }: MemberScreenProps) {
  const contactData = context && {
    phone: member.phone?.number,
    email: member.emails?.[0]?.address,
  };
  const unit = member.teamDetails;
  const administers = administeredUnits(member).some(({ _id }) => _id === unit?._id);
  return (
    <MainViewList>
      <MemberHeader {...{ member, context }} />
      <MemberActions {...{ member, contactData }} />
      {context === 'group' && (
        <>
          <MemberUnits member={member} />
          <MemberRequestsSection member={member} />
          {unitId && <UnitSwitcher {...{ member, unitId }} onChoose={onChangeUnit} />}
          {unit && administers && (
            <>
              <MemberTags member={member} />
              <NotesSection unit={unit} person={{ userId: member._id }} />
              <CustomFieldsLink member={member} />
            </>
          )}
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

export function MemberScreenPlaceholder() {
  return (
    <PlaceholderContainer dark style={styles.centred}>
      <Placeholder style={styles.face} />
      <Placeholder style={styles.name} />
    </PlaceholderContainer>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', gap: 16, paddingTop: 16 },
  face: { width: 120, height: 120, borderRadius: 60 },
  name: { width: 160, height: 26 },
});
