// The code tables of the contract. This file must stay free of imports: the app ships it.

export const PROTOCOL_VERSION = '1';

export const locales = ['en', 'nb', 'sv', 'da', 'de'] as const;

export const customFieldNames = [
  'EmployeeId',
  'CustomField1',
  'CustomField2',
  'CustomField3',
] as const;

export const itemTypes = ['Requests', 'Notices', 'Events', 'Messages', 'Groups'] as const;

export const ErrorCode = {
  INVALID: 400,
  WRONG_CODE: 401,
  /** No valid login on this connection; never a missing right. */
  NO_LOGIN: 403,
  NOT_FOUND: 404,
  CONFLICT: 409,
  CODE_EXPIRED: 410,
  TOO_MANY_CODES: 429,
  /** `details` holds the minutes left. */
  LOCKED: 430,
  INTERNAL: 500,
  NOT_ALLOWED: 'not-allowed',
  /** Not 400, which the forms read as "this address is taken". */
  INVALID_EMAIL: 'invalid-email',
  TERMS_REQUIRED: 'terms-required',
  VERIFICATION_REQUIRED: 'verification-required',
} as const;

export const pushSwitches = [
  'boardPushNotifications',
  'eventsPushNotifications',
  'noticesPushNotifications',
  'messagePushNotifications',
] as const;

export const groupPushSwitches = [
  'perChannelPushNotification',
  'perChannelEventsPushNotification',
] as const;

export const GroupMemberRoles = { MEMBER: 0, ADMIN: 10, OWNER: 20 } as const;

export const GroupMemberAccess = { PRIVATE: 0, PUBLIC_CLOSED: 10, PUBLIC_OPEN: 20 } as const;

export const GroupInviteStatus = {
  NEW_INVITE: 0,
  ACCEPTED: 10,
  REJECTED: 20,
  CAMPAIGN_LINK: 30,
  DISMISSED: 97,
  EXPIRED: 98,
  DELETED: 99,
} as const;

export const RequestStatus = {
  OPEN: 0,
  IN_DIALOG: 10,
  FEEDBACK: 20,
  SOLVED: 30,
  TEMPORARY: 80,
  REMOVED: 99,
} as const;

export const OfferStatus = { IN_DIALOG: 0, AGREED: 10, REJECTED: 20, REMOVED: 99 } as const;

export const UpdateRequest = { INSTANCE_ONLY: 0, INSTANCE_AND_UPCOMING: 1 } as const;

export const DeleteRequest = { ALL: -1, INSTANCE_ONLY: 0, CLOSE_INSTEAD: 1 } as const;

/** How long a help request without a start may stay open, in seconds. */
export const expiryDurations = [86400, 259200, 604800, 1209600, 2592000] as const;
