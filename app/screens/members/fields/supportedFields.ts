import type { CustomFieldConfig } from '@protocol';
import { customFieldNames } from '@protocol/constants';

import { __ } from '@/i18n';

/** The fields that a unit keeps about its members, in their order and by the names it gave them. */
export const supportedFields = (configs: readonly CustomFieldConfig[]) =>
  customFieldNames.flatMap((field, n) => {
    const config = configs.find((one) => one.field === field);
    if (config?.enabled === false) return [];
    const usual =
      field === 'EmployeeId'
        ? {
            title: __('units.members.custom_fields.employee_id.label'),
            placeholder: __('units.members.custom_fields.employee_id.placeholder'),
          }
        : {
            title: __('units.members.custom_fields.custom_field_n.label', { n }),
            placeholder: __('units.members.custom_fields.custom_field_n.placeholder', { n }),
          };
    return {
      field,
      title: config?.displayName || usual.title,
      placeholder: config?.description || usual.placeholder,
    };
  });
