/*
 * Shows a unit's page: the record is loaded by the route's id, then the unit's groups are listed
 * below a header. The groups are fetched in a child of LiveRecord, so that request needs a unit
 * that is already there. Menu and hints join the header only if the record says that the unit can
 * be edited.
 */
import type { UnitRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { defineList, Tracking, useDataFetch, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { MainViewStaticDataList } from '@/Interface/MainView';
import { LiveRecord } from '@/Interface/States';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { GroupPair, toPairs } from '@/screens/groups';
import { useUnit } from '@/screens/units';

import { UnitHeader } from './UnitHeader';
import { UnitHints } from './UnitHints';
import { UnitMenu } from './UnitMenu';

/**
 * Groups come in pages of 20, so a unit with 45 of them takes three pages.
 */
const groupList = defineList({
  key: 'Units.Groups.List.Single',
  name: 'v2:teams.listGroups',
  pageSize: 20,
  params: ({ teamId }: { teamId: string }) => ({ teamId }),
});

/** A unit's own page. A link may hand the open screen another unit. */
export function Unit({ route }: ScreenProps<'Unit'>) {
  const { _id } = route.params;
  const record = useUnit(_id, { setsTitle: true });
  useTrackingWhenFocused(Tracking.UnitDetailsViewed);

  // The key ties everything below to the id. When the route brings another unit, React mounts the
  // content anew, so no state of the previous unit is carried over.
  return (
    <LiveRecord
      key={_id}
      record={record}
      refusal={__('units.details.error.general.title')}
      Placeholder={UnitPlaceholder}
    >
      {(unit) => <UnitContent unit={unit} />}
    </LiveRecord>
  );
}

function UnitContent({ unit }: { unit: UnitRecord }) {
  const groups = useDataFetch(groupList, { teamId: unit._id });
  // The list object goes in next to the data because the rows hold pairs while the list itself
  // holds single groups. The checks on groups.data count groups, and with none loaded both the
  // heading and the scroll indicator are left out.
  return (
    <MainViewStaticDataList
      list={groups}
      data={toPairs(groups.data)}
      ListHeaderComponent={
        <>
          <UnitHeader unit={unit} />
          {unit.canEdit && (
            <>
              <UnitMenu unitId={unit._id} />
              <UnitHints unit={unit} />
            </>
          )}
          {groups.data.length > 0 && (
            <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.groups}>
              {__('units.details.groups.title')}
            </Typography>
          )}
        </>
      }
      ItemComponent={GroupPair}
      showsVerticalScrollIndicator={groups.data.length > 0}
    />
  );
}

function UnitPlaceholder() {
  return (
    <PlaceholderContainer style={styles.placeholder}>
      <Placeholder style={styles.logo} />
      <Placeholder style={styles.name} />
    </PlaceholderContainer>
  );
}

const styles = StyleSheet.create({
  groups: { marginHorizontal: 16, marginTop: 24, marginBottom: 12 },
  placeholder: { alignItems: 'center', gap: 18, paddingTop: 16 },
  logo: { width: 80, height: 80, borderRadius: 12 },
  name: { width: '45%', height: 21 },
});
