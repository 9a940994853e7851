import type { GroupCollaboratorRecord } from '@protocol';

import { __ } from '@/i18n';

/** "📝👋 12 members": its people may write help requests, and answer them. */
export const describeUnit = ({ canRequest, canContribute, facesCount }: GroupCollaboratorRecord) =>
  [
    (canRequest ? '📝' : '') + (canContribute ? '👋' : ''),
    __('system.members_count', { count: facesCount }),
  ]
    .filter(Boolean)
    .join(' ');
