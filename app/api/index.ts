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
export { addToCalendar } from './device/addToCalendar';
export type { CalendarEntry } from './device/calendarFile';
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
export { isRefusal, logFailure, normalizeError } from './failures';
export {
  type ActionFields,
  allSent,
  alreadyTold,
  type Confirmation,
  confirmDestructive,
  confirmStep,
  onRefusal,
  runAction,
  untilSent,
} from './runAction';
export { revokeInvitation, settleOwnInvitation } from './invitations';
export { onTokenChangedElsewhere } from './tokenStorage';
export * from './tracking';
export type { SearchableContact } from './contacts/searchContacts';
export { describeInviting } from './contacts/describeInviting';
export { type PhoneInvitee, toPersonByPhone } from './contacts/toPersonByPhone';
export { useContacts } from './contacts/useContacts';
export { userBlocked } from './userBlocked';
export { useTranslate } from './reading/useTranslate';
export { useViewability } from './reading/useViewability';
export { ConfirmPrompt, type ConfirmPromptAction } from './ConfirmPrompt';
export { GooglePlaces, type PlacePrediction } from './device/GooglePlaces';
export { usePlaceSearch } from './device/usePlaceSearch';
export { notificationServerActions } from './notificationServerActions';
