/*
 * Leads from a unit to its members, admins, tags and settings, passing the unit's id to each
 * screen. It doesn't decide who sees it: the unit page renders it only if the unit can be edited.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { type IconComponent, Icons } from '@/Interface/Icons';
import { MainViewListItem } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

/** Leads those who run the unit to its people and its settings. */
export function UnitMenu({ unitId: _id }: { unitId: string }) {
  // Members and admins open the same screen, and only the filter parameter tells the two apart.
  return (
    <View style={styles.menu}>
      <Entry
        Icon={Icons.Group}
        label={__('system.members')}
        onPress={() => Navigate.to('UnitMembers', { _id })}
      />
      <Entry
        Icon={Icons.UnitAdmin}
        label={__('units.details.admins.label')}
        onPress={() => Navigate.to('UnitMembers', { _id, filter: 'ADMINS' })}
      />
      <Entry
        Icon={Icons.Tag}
        label={__('system.tags')}
        onPress={() => Navigate.to('UnitTags', { _id })}
      />
      <Entry
        Icon={Icons.Settings}
        label={__('units.settings.general.title')}
        onPress={() => Navigate.to('UnitEdit', { _id })}
      />
    </View>
  );
}

interface EntryProps {
  /**
   * A component, not an element, since Entry creates the element itself. The capital letter
   * matters: JSX takes a lower-case name for a built-in tag.
   */
  Icon: IconComponent;
  label: string;
  onPress: () => void;
}

const Entry = ({ Icon, label, onPress }: EntryProps) => (
  <MainViewListItem leftComponent={<Icon />} onPress={onPress}>
    <Typography variant="Labels">{label}</Typography>
  </MainViewListItem>
);

const styles = StyleSheet.create({ menu: { marginTop: 16 } });
