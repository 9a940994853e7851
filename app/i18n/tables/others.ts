import type { LatePart } from '@/core/base/latePart';

import { da } from './da';
import { de } from './de';
import { nb } from './nb';
import { sv } from './sv';

/** The languages beside English: a phone has their texts with it, a browser fetches them. */
export const others = { sv: () => sv, de: () => de, da: () => da, nb: () => nb };

export const lateTables: Record<string, LatePart<Record<string, string>> | undefined> = {};
