import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';

/** A browser has no calendar to give access to, and says so. */
export async function calendarPermissions(_onGranted?: () => void): Promise<void> {
  Snackbar.add({ body: __('system.calendar_needs_phone'), variant: 'Info' });
}
