import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Typography } from '@/Interface/Typography';

import { Label } from './Label';

/** Through what a person is in a group: the one unit by name, or how many they are. */
export function GroupMembersListItemBadges({ teams = [] }: { teams?: { name: string }[] }) {
  if (teams.length > 1) {
    return (
      <Label size="Small" style={styles.label}>
        {__('groups.general.qualified_by_units', { count: teams.length })}
      </Label>
    );
  }
  if (!teams[0]) return null;
  return (
    <Typography variant="Description" color="SecondaryGrey" numberOfLines={1}>
      {teams[0].name}
    </Typography>
  );
}

const styles = StyleSheet.create({ label: { alignSelf: 'flex-start', marginTop: 2 } });
