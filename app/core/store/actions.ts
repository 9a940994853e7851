/*
 * Gathers the action creators of the core slices, so that callers need not know the slice files.
 * Many are merged into one flat object, and others are exported slice by slice. A creator only
 * builds an action, which the caller must dispatch; setBlink is the exception and dispatches by
 * itself.
 */
import { HapticFeedback } from '@/utils';

import type { AppDispatch } from './appStore';
import * as app from './slices/app';
import { appBadge, badges } from './slices/badges';
import { contactsSelect } from './slices/contacts';
import { data } from './slices/data';
import { snackbar } from './slices/popups';
import * as screen from './slices/screen';
import * as session from './slices/session';
import { assistants, avatarCheck, seenItems, settings, tempUser, user } from './slices/user';

/**
 * The spreads share one namespace: if two slices have a creator of the same name, the later one
 * silently wins.
 */
export const coreStateActions = {
  ...app.appState.actions,
  ...app.debug.actions,
  ...app.deprecated.actions,
  ...app.device.actions,
  ...app.locationSearchCountry.actions,
  ...app.measure.actions,
  ...assistants.actions,
  ...avatarCheck.actions,
  ...contactsSelect.actions,
  ...screen.lastVisit.actions,
  ...screen.navigationStatus.actions,
  ...seenItems.actions,
  ...session.connection.actions,
  ...session.rehydrated.actions,
  ...snackbar.actions,

  // Must stand after the spread of the debug actions, whose setDebug it replaces. The action is
  // the same, but creating it also gives haptic feedback, and a call without an argument means
  // false.
  setDebug(debug = false) {
    HapticFeedback.impactMedium();
    return app.debug.actions.setDebug(debug);
  },

  // Sends true and then false within one call, so the state ends at false again. It returns
  // nothing that could be dispatched.
  setBlink(dispatch: AppDispatch) {
    dispatch(screen.blink.actions.set(true));
    dispatch(screen.blink.actions.set(false));
  },
};

export const appBadgeActions = appBadge.actions;
export const archivePopActions = screen.archivePop.actions;
export const authActions = session.auth.actions;
export const badgesActions = badges.actions;
export const dataActions = data.actions;
export const foregroundActions = app.foreground.actions;
export const lastUsedLoginOptionActions = session.lastUsedLoginOption.actions;
export const redirectAfterOnboardingActions = session.redirectAfterOnboarding.actions;
export const settingsStateActions = settings.actions;
export const tabBarVisibilityActions = screen.tabBarVisibility.actions;
export const tempUserActions = tempUser.actions;
export const userActions = user.actions;
