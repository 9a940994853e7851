export { NotificationService } from './NotificationService';
export type { PushNotification, PushPermissions } from './PushFacility';
