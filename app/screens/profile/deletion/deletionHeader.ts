import { __ } from '@/i18n';

/** All three steps of a deletion stand under one title. */
export const deletionHeader = () => ({
  title: __('settings.delete_account.title'),
  alwaysShowTitle: true,
});
