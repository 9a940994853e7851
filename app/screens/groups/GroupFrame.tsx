import type { GroupRecord } from '@protocol';
import type { ReactNode } from 'react';

import { __ } from '@/i18n';
import { Loading } from '@/Interface/Loading';
import { useMainViewHeaderModifier } from '@/Interface/MainView';
import { ErrorCard, LiveRecord } from '@/Interface/States';

import { useGroup } from './useGroup';

export interface GroupHeading {
  title?: string;
  subtitle?: string;
}

interface GroupFrameProps {
  groupId: string;
  /** Whom the screen is for. A link opens it for anybody, and a role may end while it is open. */
  isFor?: (group: GroupRecord) => boolean;
  /** What the header takes from the group; its name as the subtitle unless given. */
  heading?: (group: GroupRecord) => GroupHeading;
  children: (group: GroupRecord) => ReactNode;
}

/** The frame of the screens that run a group: its live record, and its name in the header. */
export function GroupFrame({
  groupId,
  isFor = ({ isOwner }) => isOwner,
  heading = ({ title }) => ({ subtitle: title }),
  children,
}: GroupFrameProps) {
  const record = useGroup(groupId);
  useMainViewHeaderModifier(record[0] ? heading(record[0]) : {});
  const refusal = __('groups.details.error.general.title');

  return (
    <LiveRecord record={record} refusal={refusal} Placeholder={Loading}>
      {(group) =>
        isFor(group) ? children(group) : <ErrorCard title={refusal} body={__('errors.no_access')} />
      }
    </LiveRecord>
  );
}
