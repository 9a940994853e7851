/*
 * Shows a link to the custom fields a unit keeps about a member, or nothing when there is no unit
 * or no field to show.
 */
import type { MemberProfileRecord } from '@protocol';

import { __ } from '@/i18n';
import { FormItemLink, RowValue } from '@/Interface/Form';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { supportedFields } from './supportedFields';

/** Leads to what the unit keeps about the person. */
export function CustomFieldsLink({ member }: { member: MemberProfileRecord }) {
  const { _id, firstname, teamDetails: unit, customFieldConfigs } = member;
  // A missing list of configs does not hide the link: supportedFields drops a field only when its
  // config says enabled is false, so an empty list drops none.
  if (!unit || supportedFields(customFieldConfigs ?? []).length === 0) return null;
  return (
    <FormItemLink
      margin="Small"
      label={__('units.members.custom_fields.screen_title')}
      onPress={() => Navigate.to('MemberCustomFields', { _id, unitId: unit._id })}
    >
      <Typography variant="Labels">
        {__('units.members.custom_fields.screen_title_simple')}
      </Typography>
      <RowValue>
        {__('units.members.custom_fields.subtitle', { user: firstname, team: unit.name })}
      </RowValue>
    </FormItemLink>
  );
}
