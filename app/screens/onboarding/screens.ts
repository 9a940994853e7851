/*
 * Ties the route names of onboarding to their components. Registration happens as a side effect of
 * importing this module, so it must be loaded before anything navigates to one of these routes.
 * Welcome is registered separately, in `start.ts`.
 */
import { registerScreens } from '@/navigation';

import { VerifyPhone } from './code/VerifyPhone';
import { ExistingUser } from './newPhone/ExistingUser';
import { NewPhone } from './newPhone/NewPhone';
import { NewPhoneVerify } from './newPhone/NewPhoneVerify';
import { Email } from './registration/Email';
import { Location } from './registration/Location';
import { Name } from './registration/Name';
import { Notification } from './registration/Notification';
import { Terms } from './registration/Terms';
import { TrackingStep } from './registration/TrackingStep';
import { NewTerms } from './terms/NewTerms';
import { TermsPrivacy } from './terms/TermsPrivacy';
import { NotOnboarded } from './welcome/NotOnboarded';

// Each key must be the name given to `Navigate`, which need not be the component's: the route
// Tracking shows `TrackingStep`.
registerScreens({
  Email: () => Email,
  ExistingUser: () => ExistingUser,
  Location: () => Location,
  Name: () => Name,
  NewPhone: () => NewPhone,
  NewPhoneVerify: () => NewPhoneVerify,
  NewTerms: () => NewTerms,
  Notification: () => Notification,
  NotOnboarded: () => NotOnboarded,
  Terms: () => Terms,
  TermsPrivacy: () => TermsPrivacy,
  Tracking: () => TrackingStep,
  VerifyPhone: () => VerifyPhone,
});
