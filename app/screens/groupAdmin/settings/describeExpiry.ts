/*
 * Words a number of seconds as days, unrounded: 172,800 gives 2.
 */
import { __ } from '@/i18n';

const DAY = 86_400;

export const describeExpiry = (seconds: number) =>
  __('groups.settings.requests.expiry.option', { value: seconds / DAY });
