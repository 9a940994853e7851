/*
 * Hands `latePart` a loader per language, so that its table is imported on demand.
 */
import { latePart } from '@/core/base/latePart';

/**
 * Empty, so `tableOf` turns to `lateTables`.
 */
export const others = {};

export const lateTables = {
  sv: latePart('Swedish', async () => (await import('./sv')).sv),
  de: latePart('German', async () => (await import('./de')).de),
  da: latePart('Danish', async () => (await import('./da')).da),
  nb: latePart('Norwegian', async () => (await import('./nb')).nb),
};
