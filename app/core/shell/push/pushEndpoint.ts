import { requireOptionalNativeModule } from 'expo';

import { VerboseLog } from '@/core/base/VerboseLog';

interface AppGroup {
  set(suite: string, key: string, value: string): void;
}

/** Tells the push extension where to report deliveries. Only iOS has one (modules/app-group). */
export function setPushEndpoint(address: string) {
  requireOptionalNativeModule<AppGroup>('AppGroup')?.set('group.tuvo', 'endpoint', address);
  VerboseLog.debug('Notification', 'Endpoint set:', address || '(empty)');
}
