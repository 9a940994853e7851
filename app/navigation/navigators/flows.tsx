/*
 * Builds the onboarding flow and the flow for accepting new terms on one shared stack, `Flow`.
 * Each passes in its first screen and its own steps, while `Flow` supplies the header, animation,
 * layout and listeners, and adds `TermsPrivacy` so that both can open it.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

import { useTransition } from '@/core/store';
import { useRouteParams } from '@/hooks';
import { useLocale } from '@/i18n';
import { screenFor } from '@/Interface/States';

import type { ScreenName } from '../registry';
import type { NavigationMode } from '../routes';
import { header } from './header';
import { animation, contentLayout, transitionListeners } from './screens';

// The two stacks that stand in for the tabs until a person may use them.

const Stack = createNativeStackNavigator();
/**
 * Made once for the module, so that the pending `end` inside survives renders and a transition's
 * end finds what its start began.
 */
const listeners = transitionListeners();

const ONBOARDING_STEPS: ScreenName[] = [
  'Welcome',
  'NotOnboarded',
  'VerifyPhone',
  'Name',
  'Email',
  'Location',
  'Terms',
  'Tracking',
  'Notification',
  'NewPhone',
  'NewPhoneVerify',
  'ExistingUser',
];

function Flow({ first, children }: { first: ScreenName; children: ReactNode }) {
  // Having the language among its options makes the stack ask its screens for their titles again.
  const options = { header, animation: animation(useTransition()), language: useLocale() } as const;
  return (
    <Stack.Navigator
      initialRouteName={first}
      screenOptions={options}
      screenLayout={contentLayout}
      screenListeners={listeners}
    >
      {children}
      <Stack.Screen {...screenFor('TermsPrivacy')} />
    </Stack.Navigator>
  );
}

/**
 * A missing phone number goes before a missing name: with both required the flow starts at
 * `NewPhone`. With neither, or without parameters, it starts at `Welcome`.
 */
function firstStep({ requireNewPhone, requireNewName }: Partial<NavigationMode>) {
  if (requireNewPhone) return 'NewPhone';
  return requireNewName ? 'Name' : 'Welcome';
}

export function OnboardingNav() {
  return (
    <Flow first={firstStep(useRouteParams<'Root'>())}>
      {ONBOARDING_STEPS.map((name) => (
        <Stack.Screen key={name} {...screenFor(name)} />
      ))}
      <Stack.Screen {...screenFor('EventNotOnboarded')} name="Event" />
    </Flow>
  );
}

export function NewTermsStack() {
  return (
    <Flow first="NewTerms">
      <Stack.Screen {...screenFor('NewTerms')} />
    </Flow>
  );
}
