/*
 * Shows the chosen organisation as a form row and opens a drawer to choose another. The parent
 * calls the hook and passes the answer in, so it can read the same list itself, for example to
 * find a default. Until a result is there, a loading or failed row takes the place of the chooser.
 */
import type { Organisation } from '@protocol';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemChoice, FormItemFailed, FormItemLoading } from '@/Interface/Form';
import { Tuvo } from '@/Interface/Illustrations';

import { OrganizationDrawer } from './OrganizationDrawer';

/** The organisations for which the person may found something. */
export const useOrganizations = () => useMethod('v2:accounts.list', { pageSize: 999 });

interface OrganizationFieldProps {
  /** What the organisation is chosen for. */
  purpose: string;
  answer: ReturnType<typeof useOrganizations>;
  value?: Organisation;
  /**
   * The parent decides when this is true, so an untouched form need not start with an error.
   */
  isMissing: boolean;
  onChange: (organization: Organisation) => void;
}

/** The organisation that will own a new group or unit. */
export function OrganizationField({
  purpose,
  answer: { result, err, fetch },
  value,
  isMissing,
  onChange,
}: OrganizationFieldProps) {
  const label = __('groups.create.organization.placeholder');
  // The result is tested before the error, so a list that is already there stays usable even if an
  // error is set too.
  if (!result) {
    return err ? (
      <FormItemFailed label={label} onRetry={fetch} />
    ) : (
      <FormItemLoading label={label} onRetry={fetch} />
    );
  }
  return (
    <FormItemChoice
      required
      label={label}
      error={isMissing && __('system.organization_is_required')}
      leftComponent={
        value ? <Avatar account={value} size={32} /> : <Tuvo noTypography width={32} />
      }
      title={value?.name ?? __('system.select_organization')}
      subtitle={value ? undefined : purpose}
      drawer={
        <OrganizationDrawer
          subtitle={purpose}
          organizations={result.items}
          initial={value}
          onChoose={onChange}
        />
      }
    />
  );
}
