import './routes';

import { maybeCompleteAuthSession } from 'expo-web-browser';
import { Platform } from 'react-native';

import { registerScreens, registerScreensLater } from '@/navigation';

import { InputSegmented } from './code/InputSegmented';
import { CodeHelpDrawer } from './code/PhoneVerifyDrawer';
import { VerifyPhone } from './code/VerifyPhone';
import { contactSupport } from './kit/contactSupport';
import { useVerifyByIDPortenNorway } from './providers/useVerifyByIDPortenNorway';
import { Email } from './registration/Email';
import { Location } from './registration/Location';
import { Name } from './registration/Name';
import { Notification } from './registration/Notification';
import { Terms } from './registration/Terms';
import { TrackingStep } from './registration/TrackingStep';
import { NewTerms } from './terms/NewTerms';
import { TermsPrivacy } from './terms/TermsPrivacy';
import { NotOnboarded } from './welcome/NotOnboarded';
import { Welcome } from './welcome/Welcome';

export { CodeHelpDrawer, contactSupport, InputSegmented, useVerifyByIDPortenNorway };

registerScreens({
  Welcome: () => Welcome,
  NotOnboarded: () => NotOnboarded,
  VerifyPhone: () => VerifyPhone,
  Name: () => Name,
  Email: () => Email,
  Location: () => Location,
  Terms: () => Terms,
  Tracking: () => TrackingStep,
  Notification: () => Notification,
  NewTerms: () => NewTerms,
  TermsPrivacy: () => TermsPrivacy,
});

registerScreensLater(
  ['NewPhone', 'NewPhoneVerify', 'ExistingUser'],
  () => import('./laterScreens'),
);

// In the window that a provider has sent back here: hands its answer to the window that waits.
if (Platform.OS === 'web') maybeCompleteAuthSession();
