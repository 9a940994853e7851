/*
 * Lays out a unit's people in tabs. The chosen tab is kept in the route params: selecting one sets
 * the filter, which comes back as the selected tab. The render function joins the page, the unit
 * and the search into one set of props and picks the list to show.
 */
import { __ } from '@/i18n';
import { RecordTabs, usePeopleSearch } from '@/Interface/Tabs';
import type { ScreenProps } from '@/navigation';
import { useUnit } from '@/screens/units';

import { AddAction } from './AddAction';
import { InvitedTab, MembersTab } from './tabs';

/** The people of a unit, those who run it, and those who are invited. One search narrows all. */
export function UnitMembers({ route, navigation }: ScreenProps<'UnitMembers'>) {
  const { _id: unitId, filter } = route.params;
  const record = useUnit(unitId);
  const search = usePeopleSearch();

  // The invited tab goes only when canEdit is known to be false. While the unit is not loaded the
  // value is undefined, and the tab stays.
  return (
    <RecordTabs
      record={record}
      refusal={__('units.details.error.general.title')}
      title={__('system.members')}
      subtitle={record[0]?.name}
      isFor={({ canListMembers }) => canListMembers}
      tabs={(unit) => [
        { key: 'ALL', label: __('system.all') },
        { key: 'ADMINS', label: __('system.admins') },
        ...(unit?.canEdit === false
          ? []
          : [{ key: 'INVITED' as const, label: __('system.invited_people') }]),
      ]}
      selected={filter}
      onSelect={(tab) => navigation.setParams({ filter: tab })}
      rightComponent={(unit) => <AddAction unit={unit} />}
    >
      {({ document: unit, tab, ...page }) => {
        const props = { ...page, unit, ...search };
        if (tab === 'INVITED') return <InvitedTab {...props} />;
        // ALL and whatever else is not ADMINS lists the members.
        return <MembersTab {...props} who={tab === 'ADMINS' ? 'admins' : 'members'} />;
      }}
    </RecordTabs>
  );
}

UnitMembers.navigationOptions = { headerShown: false };
