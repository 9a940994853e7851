/*
 * Hands the configured support address and an optional subject to External.email.
 */
import { appSettings } from '@/core/base/config';
import { External } from '@/navigation';

export const contactSupport = (subject?: string) =>
  External.email({ address: appSettings.supportEmail, subject });
