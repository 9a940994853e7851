import type { RequestRow } from '@protocol';

import { __ } from '@/i18n';
import { Navigate } from '@/navigation';
import { displayName, extractYouTubeIds, fromNowCustom } from '@/utils';

/** A chat message knows little more of its help request than the text. */
export type CardRequestFields = Partial<RequestRow> & Pick<RequestRow, 'createdAt'>;

/** What a card says of a help request. */
export function useCardRequest(request: CardRequestFields) {
  'use memo';
  const { majorTitle, minorTitle, createdAt } = request;
  const { content, youtubeIds } = extractYouTubeIds(request.description ?? '');
  const count = request.seenBy?.facesCount ?? 0;

  return {
    authorName: displayName(request.author),
    groupContext: majorTitle && displayName(majorTitle),
    minorTitle: displayName(minorTitle),
    bigAvatar: majorTitle,
    smallAvatar: minorTitle,
    subtitle: [
      fromNowCustom(createdAt, { short: true }),
      ...(count > 0 ? [__('system.seen_by', { count })] : []),
    ],
    description: content,
    youtubeIds,

    navigateToGroup() {
      if (!majorTitle) return;
      const isPerson = 'firstname' in majorTitle && !!majorTitle.firstname;
      void Navigate.to(isPerson ? 'Member' : 'Group', { _id: majorTitle._id });
    },
  };
}
