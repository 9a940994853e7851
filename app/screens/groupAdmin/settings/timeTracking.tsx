/*
 * Turns two stored flags into one choice of three and back. `trackingOf` reads the flags,
 * `flagsOf` writes them, and `timeTracking` holds what is shown for a choice under the same three
 * keys.
 */
import type { GroupRecord } from '@protocol';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';

/** In the order in which they are offered. */
export const trackingChoices = ['none', 'tracked', 'selfRegistered'] as const;

type TimeTracking = (typeof trackingChoices)[number];

type Flags = Pick<GroupRecord, 'trackRequestDuration' | 'allowSelfRegistration'>;

/** Members can register time themselves only where time is registered at all. */
export const trackingOf = ({ trackRequestDuration, allowSelfRegistration }: Flags): TimeTracking =>
  trackRequestDuration ? (allowSelfRegistration ? 'selfRegistered' : 'tracked') : 'none';

/**
 * Gives both flags together, so that no old one survives a change: 'tracked' gives true and false.
 * Self-registration without tracking never results, and `trackingOf` reads that pair as 'none'.
 */
export const flagsOf = (tracking: TimeTracking): Flags => ({
  trackRequestDuration: tracking !== 'none',
  allowSelfRegistration: tracking === 'selfRegistered',
});

/**
 * A function, so that the texts are looked up at the call and not once on loading.
 */
export const timeTracking = () => ({
  none: {
    icon: <Icons.Pause />,
    title: __('system.do_not_allow'),
    text: __('groups.general.duration.no_duration_description'),
  },
  tracked: {
    icon: <Icons.Timer />,
    title: __('system.allow'),
    text: __('groups.general.duration.allow_description'),
  },
  selfRegistered: {
    icon: <Icons.SelfRegistration />,
    title: __('groups.general.duration.allow_self_register_title'),
    text: __('groups.general.duration.allow_self_register_description'),
  },
});
