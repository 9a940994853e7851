/*
 * Lists the units from the member record as cards, each with an avatar, a name and the rights held
 * through that unit. The rights are turned into icon and label rows by `permissionsIn` and drawn
 * by the shared `PermissionRows`.
 */
import type { MemberProfileRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';
import { PermissionRows } from '@/screens/groups';

import { MemberSection } from '../MemberSection';

/** The units through which the person is in the group, and what each lets them do there. */
export function MemberUnits({ member }: { member: MemberProfileRecord }) {
  // An absent list is treated like an empty one, and both hide the section with its label.
  const units = member.groupUserTeams ?? [];
  if (units.length === 0) return null;
  return (
    <MemberSection label={__('system.qualified_by')}>
      <View style={styles.units}>
        {units.map((unit) => (
          <Surface key={unit._id} variant="Elevated" style={styles.card}>
            <Avatar unit={unit} size={40} />
            <View style={styles.texts}>
              <Typography variant="Labels">{unit.name}</Typography>
              <PermissionRows permissions={permissionsIn(unit)} />
            </View>
          </Surface>
        ))}
      </View>
    </MemberSection>
  );
}

/**
 * The element type is taken from the record itself, so it follows the protocol: `NonNullable`
 * strips the optional part and `[number]` picks one entry.
 */
type UnitInGroup = NonNullable<MemberProfileRecord['groupUserTeams']>[number];

/**
 * Each right contributes one row or none, with writing requests first. A unit with only
 * `canContribute` gives a single row, and one with neither gives an empty array.
 */
const permissionsIn = ({ canRequest, canContribute }: UnitInGroup) => [
  ...(canRequest ? [{ icon: '📝', label: __('system.write_requests') }] : []),
  ...(canContribute ? [{ icon: '👋', label: __('system.contribute') }] : []),
];

const styles = StyleSheet.create({
  units: { gap: 8 },
  card: { flexDirection: 'row', gap: 12, padding: 12 },
  texts: { flex: 1 },
});
