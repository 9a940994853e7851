/*
 * Lets the user pick one admin of the chosen unit as its contact in the wizard. The admins are
 * fetched for value.unit and drawn by AdminChoices, and a pick goes through onChange into the
 * value that the wizard's steps share. Moving on is possible only with a contact. ChosenUnit, the
 * unit's picture and name, heads this list and is exported for the summary as well.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormLabel } from '@/Interface/Form';
import { Typography } from '@/Interface/Typography';
import { WizardStep } from '@/Interface/Wizard';

import { AdminChoices } from '../../frame/AdminChoices';
import { unitAdminList } from '../data';
import type { Collaboration, StepProps } from './steps';

/** The second step: the admin of the unit who comes in first and answers for it. */
export function ContactPersonStep({ value, onChange, steps, onNext }: StepProps) {
  // Runs even while no unit is chosen, since a hook cannot be skipped; value.unit is optional in
  // the type.
  const admins = useDataFetch(unitAdminList, { unitId: value.unit?._id ?? '' });
  // Set only by trying to move on without a contact, so the error does not show from the start.
  // Choosing somebody clears it.
  const [isMissing, setMissing] = useState(false);

  return (
    <WizardStep
      steps={steps}
      actionVariant="SetPermissions"
      onActionPress={() => {
        // Stops before onNext, so the step stays open with its error. Past this line the two
        // permissions are passed as explicit undefined, because onChange merges: a key that is
        // left out would keep its earlier value.
        if (!value.contact) return setMissing(true);
        // Whoever comes this way again decides anew.
        onChange({ canRequest: undefined, canContribute: undefined });
        onNext();
      }}
    >
      {(scrolling) => (
        <AdminChoices
          {...scrolling}
          list={admins}
          chosenId={value.contact?._id}
          error={isMissing}
          onChoose={(contact) => {
            setMissing(false);
            onChange({ contact });
          }}
          ListHeaderComponent={
            <>
              <ChosenUnit unit={value.unit} />
              <FormLabel
                required
                error={isMissing}
                subLabel={
                  admins.total === 0 ? undefined : __('groups.add_collaborator.members.note')
                }
              >
                {__('groups.add_collaborator.members.subtitle')}
              </FormLabel>
            </>
          }
        />
      )}
    </WizardStep>
  );
}

export const ChosenUnit = ({ unit }: Pick<Collaboration, 'unit'>) => (
  <View style={styles.unit}>
    <Avatar unit={unit} size={72} />
    <Typography variant="HeaderM" style={styles.name}>
      {unit?.name}
    </Typography>
  </View>
);

const styles = StyleSheet.create({
  unit: { alignItems: 'center', gap: 12, margin: 16 },
  name: { textAlign: 'center' },
});
