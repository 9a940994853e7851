/*
 * Typed hooks through which components read the core's state. Nearly all select from the store and
 * re-render only when the selected value changes, so a selector should return a plain value or
 * something the state already holds. useIsTester reads AppDefaults instead.
 */
import { useSyncExternalStore } from 'react';
import {
  shallowEqual,
  useDispatch as useUntypedDispatch,
  useSelector as useUntypedSelector,
} from 'react-redux';

import { AppDefaults } from '@/core/base/AppDefaults';

import type { AppDispatch, RootState } from './appStore';
import type { ConnectionEntry } from './slices/session';

export const useSelector = useUntypedSelector.withTypes<RootState>();
export const useDispatch = useUntypedDispatch.withTypes<AppDispatch>();

/**
 * One shared object, because a new fallback at each call would look like a change to useSelector.
 */
const NEVER_CONNECTED: ConnectionEntry = { state: false, timestamp: 0 };

export const selectConnection = (state: RootState) => state.connection[0] ?? NEVER_CONNECTED;

/** The newest entry of the connection's history. */
export const useConnection = () => useSelector(selectConnection);

/**
 * Compares one level deep: a new user record with equal fields causes no re-render, but a new
 * teams array inside it does.
 */
export const useUser = () => useSelector((state) => state.user, shallowEqual);

export const useUserId = () => useSelector((state) => state.user?._id);

/** A person is new until they belong to a unit, or own a group, which always lets its owner post. */
export const useIsNewUser = () =>
  useSelector(({ user }) => !user?.teams?.length && !user?.canCreateNotice);

export const useIsBeta = () => useSelector((state) => Boolean(state.user?.beta));

/**
 * Both functions are passed without their object, so they must work without `this`. React also
 * needs getIsTester to return the same value until onChange announces another.
 */
export const useIsTester = () =>
  useSyncExternalStore(AppDefaults.onChange, AppDefaults.getIsTester);

export const useIsDebug = () => useSelector((state) => state.debug.debug);

export const useBlink = () => useSelector((state) => state.blink);

export const useNavigationStatus = () => useSelector((state) => state.navigationStatus);

export const useLocalSetting = (key: string) => useSelector((state) => state.settings[key]);
