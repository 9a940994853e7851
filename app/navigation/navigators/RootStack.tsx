/*
 * Builds the root stack: one bottom screen chosen by the mode, then modals, overlays and, outside
 * production, the workshop screens. Each group brings its own options and layout, and marks its
 * routes through their initial params, by which the store's status tells a modal from an overlay.
 */
import type { ReactElement, ReactNode } from 'react';
import { Platform } from 'react-native';

import { appSettings } from '@/core/base/config';
import { useTransition } from '@/core/store';
import { Loading } from '@/Interface/Loading';
import { screenFor } from '@/Interface/States';

import { modalRoutes, type NavigationMode, overlayRoutes, workshopRoutes } from '../routes';
import { NewTermsStack, OnboardingNav } from './flows';
import { header } from './header';
import { MainTabNavigator } from './MainTabNavigator';
import { Reachable } from './Reachable';
import { rootOptions, Stack } from './rootNavigator';
import { animation, contentLayout, transitionListeners } from './screens';

/**
 * The order counts: somebody who still has to do both gets onboarding first.
 */
function bottomNavigator({ isOnboardingStack, requireAcceptTerms }: NavigationMode) {
  if (isOnboardingStack) return OnboardingNav;
  if (requireAcceptTerms) return NewTermsStack;
  return MainTabNavigator;
}

type Layout = (props: { children: ReactElement }) => ReactElement;

/**
 * Without `contentLayout`, since the bottom screen is itself a navigator; the stacks in the tabs
 * apply it to their own screens.
 */
const rootLayout: Layout = ({ children }) => <Reachable>{children}</Reachable>;

/**
 * `Reachable` goes outside, so it covers all that `contentLayout` adds.
 */
const screenLayout: Layout = ({ children }) => <Reachable>{contentLayout({ children })}</Reachable>;

/**
 * Declared out here to stay the same component between renders; a new one each time would mount
 * afresh.
 */
const ApplySettings = () => <Loading />;
const listeners = transitionListeners();
const MODAL = { isModal: true };
const OVERLAY = { isStatic: true };

/** The tabs, or the flow that comes before them, and everything that can lie over them. */
export function RootStack({ mode, overSheets }: { mode: NavigationMode; overSheets?: ReactNode }) {
  // The hook comes first in the condition, so it runs on every platform.
  const transition = animation(useTransition() && Platform.OS !== 'web');
  // Lives inside the component because it needs `overSheets`; off iOS the condition yields false,
  // which draws nothing.
  const modalLayout: Layout = ({ children }) => (
    <>
      {screenLayout({ children })}
      {Platform.OS === 'ios' && overSheets}
    </>
  );

  // Birthday is marked as an overlay but has a group of its own, so it keeps the stack's
  // transition, which the other overlays switch off.
  return (
    <Stack.Navigator
      screenOptions={{ ...rootOptions.all, animation: transition }}
      screenLayout={screenLayout}
      screenListeners={listeners}
    >
      <Stack.Screen
        name="Root"
        getComponent={() => bottomNavigator(mode)}
        initialParams={mode}
        layout={rootLayout}
      />
      <Stack.Group screenOptions={rootOptions.modal} screenLayout={modalLayout}>
        {modalRoutes.map((name) => (
          <Stack.Screen key={name} {...screenFor(name)} initialParams={MODAL} />
        ))}
      </Stack.Group>
      <Stack.Group
        screenOptions={{ ...rootOptions.seeThrough, animation: 'none', freezeOnBlur: true }}
        screenLayout={modalLayout}
      >
        {overlayRoutes.map((name) =>
          name === 'ApplySettings' ? (
            <Stack.Screen
              key={name}
              name={name}
              component={ApplySettings}
              initialParams={OVERLAY}
            />
          ) : (
            <Stack.Screen key={name} {...screenFor(name)} initialParams={OVERLAY} />
          ),
        )}
      </Stack.Group>
      <Stack.Group screenOptions={rootOptions.seeThrough} screenLayout={modalLayout}>
        <Stack.Screen {...screenFor('Birthday')} initialParams={OVERLAY} />
      </Stack.Group>
      {!appSettings.production && (
        <Stack.Group screenOptions={{ header, headerShown: true }}>
          {workshopRoutes.map((name) => (
            <Stack.Screen key={name} {...screenFor(name)} />
          ))}
        </Stack.Group>
      )}
    </Stack.Navigator>
  );
}
