export * from './collections';
export * from './errorAlert';
export * from './gates';
export { Network } from './network';
export * from './rest';
export { serverClient } from './serverClient';
export {
  CallError,
  type Collection,
  errorCode,
  isConnectionError,
  type LoginMethod,
  type Status,
  type Subscription,
} from './wire';
export { calendarPermissions } from './device/calendarPermissions';
export { isLocalEnv, isStagingEnv } from './device/environment';
export { Geocoder, GeocoderError } from './device/Geocoder';
export { requestLocationPermission } from './device/locationPermission';
export { openAppSettings } from './device/openAppSettings';
export { getCurrentPlace, getCurrentPosition, locationDataProcessing } from './device/position';
export { coreApiActions } from './coreApiActions';
export * from './hooks';
export * from './images';
export * from './lists';
export * from './push';
export { logFailure, normalizeError } from './requests';
export { alreadyTold, type Confirmation, confirmDestructive, runAction } from './runAction';
export { onTokenChangedElsewhere } from './tokenStorage';
export * from './tracking';
export type { SearchableContact } from './contacts/searchContacts';
export { useContacts } from './contacts/useContacts';
export { useTranslate } from './reading/useTranslate';
export { useViewability } from './reading/useViewability';
export { ConfirmPrompt, type ConfirmPromptAction } from './ConfirmPrompt';
export { GooglePlaces, type PlacePrediction } from './device/GooglePlaces';
export { notificationServerActions } from './notificationServerActions';
