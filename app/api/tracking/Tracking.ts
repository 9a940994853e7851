/*
 * Turns named app events into calls on an analytics client and holds them back according to the
 * person's consent. The entries of `Tracking` are mostly functions built once by `event` or
 * `eventWith`, and both lead to `capture`, which reads the consent from the store and the client
 * from a module variable at the moment of sending. `Tracking.init` therefore has to run first:
 * events sent before it are dropped, not queued.
 */
import type { UserRecord } from '@protocol';

import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore } from '@/core/store';

/**
 * Plain data only, nested as deep as needed. A date does not fit and has to be turned into text
 * first.
 */
type Value = string | number | boolean | string[] | { [name: string]: Value };
type Properties = Record<string, Value>;

/** What the app needs of an analytics service. */
export interface AnalyticsClient {
  register(properties: Properties): unknown;
  identify(id: string, properties: Properties): unknown;
  capture(event: string, properties?: Properties): unknown;
  reset(): unknown;
}

type RequestStep =
  | 'TitleDescription'
  | 'CancelPrompt'
  | 'SelectGroup'
  | 'SelectPublisher'
  | 'NewRequestSuccess'
  | 'CreateMoreRequest';
type EventStep =
  | 'PhotoTitleDescription'
  | 'CancelPrompt'
  | 'SelectGroup'
  | 'WhenWhere'
  | 'NewEventSuccess'
  | 'ViewNewEvent'
  | 'CreateMoreEvent';
export type OnboardingStep =
  | 'Welcome'
  | 'EnterPhone'
  | 'VerifyPhone'
  | 'VerifyPhoneNewUser'
  | 'Name'
  | 'Email'
  | 'Location'
  | 'Notification'
  | 'Terms'
  | 'TermsPrivacy'
  | 'TrackingConsent'
  | 'LoginSuccess'
  | 'NewUserSuccess';

/**
 * Shared by everything below and replaced by each `init`.
 */
let client: AnalyticsClient | undefined;

/** Only with consent; an anonymous event also while the person has not decided. */
function capture(name: string, properties?: Properties, isAnonymous = false) {
  // `??` falls back only when there is no user or no decision. A stored false stays false, so even
  // an anonymous event is held back after a refusal.
  if (appStore.getState().user?.enableTracking ?? isAnonymous) client?.capture(name, properties);
}

const event = (name: string) => () => capture(name);

/**
 * `Given` ties each event name to its own properties, so a wrong step or a missing id fails at
 * compile time.
 */
const eventWith =
  <Given extends Properties>(name: string, { isAnonymous = false } = {}) =>
  (properties: Given) =>
    capture(name, properties, isAnonymous);

/**
 * Spreading a false or undefined value adds nothing, so a property that does not apply is left out
 * instead of being sent empty. A `teamsAdminCount` of 0 gives no `isUnitAdmin` at all, not a false
 * one.
 */
const personProperties = (user: UserRecord): Properties => ({
  $set_once: {
    userId: user._id,
    ...(user.createdAt && { createdAt: user.createdAt.toISOString() }),
  },
  ...(user.test && { isTester: true }),
  ...(user.accountIds && { accountIds: user.accountIds }),
  ...(user.account && { isOrgOwner: true }),
  ...(user.teamsAdminCount > 0 && { isUnitAdmin: true }),
  ...(user.locale && { locale: user.locale }),
});

/** Product analytics. Until start-up has handed it a client, nothing is sent. */
export const Tracking = {
  // Passing undefined switches analytics off, since every later call goes through `client?.`.
  init(given: AnalyticsClient | undefined, commonProperties: Properties) {
    client = given;
    client?.register(commonProperties);
  },

  // Reads the consent from the given user, not from the store, and needs a true: an undecided
  // person is not identified. `extra` is spread last, so it overrides a person property of the
  // same name.
  Login(user: UserRecord, extra: Properties = {}) {
    if (user.enableTracking) client?.identify(user._id, { ...personProperties(user), ...extra });
    else VerboseLog.info('Tracking', `Tracking disabled for ${user._id}`);
  },

  // Asks for no consent, so the client is reset even for somebody who has since withdrawn it.
  Logout: () => void client?.reset(),

  HomePageViewed: event('Home Page Viewed'),
  RequestDetailsViewed: event('Request Details Viewed'),
  EventDetailsViewed: event('Event Details Viewed'),
  GroupDetailsViewed: event('Group Details Viewed'),
  GroupsListingViewed: event('Groups Listing Viewed'),
  JoinEventClicked: event('Join Event Clicked'),
  RespondRequestClicked: event('Respond Request Clicked'),
  RequestOfferCreated: event('Request Offer Created'),
  RequestAgreementCreated: event('Request Agreement Created'),
  NotificationsListingViewed: event('Notifications Listing Viewed'),
  UnitsListingViewed: event('Units Listing Viewed'),
  UnitDetailsViewed: event('Unit Details Viewed'),
  ThreadsListingViewed: event('Threads Listing Viewed'),
  RequestsListingViewed: eventWith<{ groupId?: string }>('Requests Listing Viewed'),
  PostsListingViewed: eventWith<{ groupId?: string }>('Posts Listing Viewed'),
  EventsListingViewed: eventWith<{ groupId?: string }>('Events Listing Viewed'),
  NewRequestViewed: eventWith<{ step: RequestStep }>('New Request Viewed'),
  NewRequestCreated: event('New Request Created'),
  NewEventViewed: eventWith<{ step: EventStep }>('New Event Viewed'),
  NewEventCreated: event('New Event Created'),
  NewPostViewed: eventWith<{ step: 'WritePost' | 'SelectVariant' }>('New Post Viewed'),
  NewPostCreated: event('New Post Created'),
  OnboardingViewed: eventWith<{ step: OnboardingStep }>('Onboarding Viewed', { isAnonymous: true }),
  InvitesListingViewed: event('Invites Listing Viewed'),
  GroupsMembershipsViewed: event('Groups Memberships Viewed'),
  UpgradeDialogViewed: event('Upgrade Dialog Viewed'),
  ForceUpgradeDialogViewed: event('Force Upgrade Dialog Viewed'),
  MessagesViewed: eventWith<{ threadId?: string }>('Messages Viewed'),
  NewMessageCreated: eventWith<{ threadId?: string }>('New Message Created'),
  ShareEventViewed: eventWith<{ eventId: string }>('Share Event Viewed'),
  EventMapViewed: eventWith<{ country: string }>('Event Map Viewed'),
};
