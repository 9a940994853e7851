/*
 * Shows the units of the group's organisation in a searchable list and lets the owner pick one.
 * The typed text passes through a throttle into the keyword of the fetch, and the units that come
 * back are turned into rows carrying their own flags. A press reports the pick through onChange,
 * and the choice returns through value, so the step itself keeps just the search text and the mark
 * for a missing choice. Next moves on once value.unit is set.
 */
import type { ShortUnit } from '@protocol';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { useDataFetch } from '@/api';
import { useThrottledValue } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { TalkBubble } from '@/Interface/Bubbles';
import { FormItemChoice, FormLabel } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { Label } from '@/Interface/Label';
import {
  EmptyState,
  MainViewListSearch,
  MainViewStaticDataList,
  type RowProps,
} from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { WIZARD_FOOTER_HEIGHT, WizardStep } from '@/Interface/Wizard';
import { Navigate } from '@/navigation';

import { PickRow, PickRowPlaceholder } from '../../frame/rows';
import { organizationUnitList } from '../data';
import type { StepProps } from './steps';

/** The first step: one of the organisation's units that is not in the group yet. */
export function UnitStep({ group, value, onChange, steps, onNext }: StepProps) {
  const [typed, setTyped] = useState('');
  // The fetch follows this slower copy, so quick typing does not start a request for each letter.
  const latest = useThrottledValue(typed, 1000);
  // An emptied field shows all units at once.
  const keyword = typed && latest;
  const units = useDataFetch(organizationUnitList, { accountId: group.account._id, keyword });
  const [isMissing, setMissing] = useState(false);
  // Tests typed as well, so a search without hits does not count as having no units and the Next
  // action stays.
  const hasNone = !typed && units.total === 0;
  // Ids of the units already in the group, kept as a Set because each row looks itself up in it.
  const inGroup = new Set(group.sharedWithGroups.map(({ teamId }) => teamId));

  function next() {
    Keyboard.dismiss();
    // The error appears after a failed attempt to go on, not while the owner is still looking.
    if (value.unit) onNext();
    else setMissing(true);
  }

  return (
    <WizardStep steps={steps} actionVariant="Next" noAction={hasNone} onActionPress={next}>
      {(scrolling) => (
        <MainViewStaticDataList
          {...scrolling}
          list={units}
          data={units.data.map((unit) => ({
            ...unit,
            isAdded: inGroup.has(unit._id),
            isChosen: unit._id === value.unit?._id,
            error: isMissing,
          }))}
          ItemComponent={Unit}
          ItemPlaceholderComponent={PickRowPlaceholder}
          onPress={({ _id, name, avatar }) => {
            // The mark sits on the label and on all rows at once, so one pick has to clear it for
            // the whole list.
            setMissing(false);
            // Copies three fields, which keeps the row flags isAdded, isChosen and error out of
            // the collaboration. The contact is reset along with the unit, since a person picked
            // for one unit need not be an admin of another.
            onChange({ unit: { _id, name, avatar }, contact: undefined });
          }}
          keyboardShouldPersistTaps="handled"
          ListHeaderComponent={
            <>
              <MainViewListSearch
                placeholder={__('groups.add_collaborator.units.search')}
                value={typed}
                onChange={setTyped}
                isLoading={!!keyword && units.isLoading}
              />
              {units.total !== 0 && (
                <FormLabel required margin="None" error={isMissing}>
                  {__('groups.add_collaborator.units.label')}
                </FormLabel>
              )}
            </>
          }
          emptyState={keyword ? <NotFound keyword={keyword} /> : <NoUnits />}
          ListFooterComponentStyle={styles.end}
        />
      )}
    </WizardStep>
  );
}

type UnitRow = ShortUnit & { isAdded: boolean; isChosen: boolean; error: boolean };

/**
 * A unit already in the group is drawn without onPress and with a label instead, so it stays
 * visible in the list but cannot be picked a second time.
 */
function Unit({ isAdded, isChosen, error, onPress, ...unit }: RowProps<UnitRow>) {
  const picture = <Avatar unit={unit} size={40} />;
  if (!isAdded) return <PickRow {...{ picture, isChosen, error, onPress }} name={unit.name} />;
  return (
    <FormItemChoice
      presentation="Dark"
      leftComponent={picture}
      rightComponent={
        <Label size="Small" variant="Success">
          {__('system.added')}
        </Label>
      }
      title={unit.name}
    />
  );
}

/**
 * Quotes the throttled keyword, the one the list was fetched with, and not the letters still being
 * typed.
 */
const NotFound = ({ keyword }: { keyword: string }) => (
  <View style={styles.empty}>
    <TalkBubble>
      <Typography>
        {__('groups.add_collaborator.units.search_no_results', { searchValue: keyword })}
      </Typography>
    </TalkBubble>
    <Illustration.Cat width={180} height={133} />
  </View>
);

/**
 * Stands in the list when there is no keyword. As the wizard gets noAction when the total is 0,
 * the link to the units is the action offered here.
 */
const NoUnits = () => (
  <EmptyState
    illustration={<Illustration.Reading width="45%" />}
    title={__('groups.add_collaborator.units.empty.title')}
    body={__('groups.add_collaborator.units.empty.body')}
    action={{
      children: __('system.go_to_units'),
      rightComponent: <Icons.Arrow direction="Right" />,
      onPress: () => Navigate.openUrl('/units'),
    }}
  />
);

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 16, marginHorizontal: 32 },
  end: { paddingBottom: WIZARD_FOOTER_HEIGHT },
});
