import { displayName, extractTikTokIds, extractYouTubeIds, type Named } from '@/utils';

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
