import type { RequestRow } from '@protocol';

import { useAge } from '@/hooks';
import { __ } from '@/i18n';
import { Navigate } from '@/navigation';
import { displayName, extractYouTubeIds } from '@/utils';

import { askedSince } from '../when';

/** A chat message knows little more of its help request than the text. */
export type CardRequestFields = Partial<RequestRow> & Pick<RequestRow, 'createdAt'>;

/** What a card says of a help request. */
export function useCardRequest(request: CardRequestFields) {
  'use memo';
  const { majorTitle, minorTitle } = request;
  const { content, youtubeIds } = extractYouTubeIds(request.description ?? '');
  const count = request.seenBy?.facesCount ?? 0;

  const age = useAge(askedSince(request), { short: true });
  const groupContext = majorTitle && displayName(majorTitle);
  const subtitle = [age, ...(count > 0 ? [__('system.seen_by', { count })] : [])];
  const author = displayName(request.author ?? minorTitle);
  const spoken = [groupContext, author, request.title, ...subtitle, content];

  return {
    groupContext,
    minorTitle: displayName(minorTitle),
    subtitle,
    /** The whole card, for a screen reader. */
    spoken: spoken.filter(Boolean).join(', '),
    description: content,
    youtubeIds,

    navigateToGroup() {
      if (!majorTitle) return;
      const isPerson = 'firstname' in majorTitle && !!majorTitle.firstname;
      void Navigate.to(isPerson ? 'Member' : 'Group', { _id: majorTitle._id });
    },
  };
}
