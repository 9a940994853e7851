import {
  type AgeStyle,
  displayName,
  extractTikTokIds,
  extractYouTubeIds,
  fromNowCustom,
  type Named,
} from '@/utils';

import { useNow } from './timing';

/** The age of something, as it grows: see `fromNowCustom`. */
export const useAge = (date: Date, style?: AgeStyle) => fromNowCustom(date, useNow(), style);

// Each is worked out again only when its input changes.

export function useDisplayName(record: Named | null | undefined) {
  'use memo';
  return displayName(record);
}

export function useExtractYouTubeIds(text: string) {
  'use memo';
  return extractYouTubeIds(text);
}

export function useExtractTikTokIds(text: string) {
  'use memo';
  return extractTikTokIds(text);
}
