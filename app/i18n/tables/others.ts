import { da } from './da';
import { de } from './de';
import { nb } from './nb';
import { sv } from './sv';

/** The languages beside English: a phone has their texts with it, a browser fetches them. */
export const others = { sv: () => sv, de: () => de, da: () => da, nb: () => nb };

export const fetchers: Record<string, (() => Promise<Record<string, string>>) | undefined> = {};
