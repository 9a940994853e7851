import { useEffect } from 'react';

import { type OnboardingStep, track, Tracking, useTrackingWhenFocused } from '@/api';
import { appStore } from '@/core/store';

/** Tells our own server, without saying who, how far somebody got. */
export function trackStep(step: `Step${string}`) {
  void track('Onboarding', appStore.getState().device.appVersion ?? 'unknown', step);
}

export function useOnboardingInternalTracking(step: `Step${string}`) {
  useEffect(() => trackStep(step), [step]);
}

/** Reports a screen to our server once, and to analytics whenever it comes to the front. */
export function useStepTracking(step: OnboardingStep) {
  useOnboardingInternalTracking(`Step${step}`);
  useTrackingWhenFocused(() => Tracking.OnboardingViewed({ step }));
}

/** Reports something that the person did to both. */
export function trackAction(step: OnboardingStep) {
  trackStep(`Step${step}`);
  Tracking.OnboardingViewed({ step });
}
