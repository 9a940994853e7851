import type { WorkTime } from '@protocol';

/** The hours of somebody who registers help that they have given already. */
export const noOwnWork: WorkTime = { duration: null, durationDate: undefined, message: '' };
