import type { GroupRecord } from '@protocol';
import type { ReactNode } from 'react';

import { MainViewList } from '@/Interface/MainView';
import { GroupFrame } from '@/screens/groups';

import { SettingTip } from './rows';

interface SettingPageProps {
  groupId: string;
  /** Explains the setting above its choices. */
  tip?: string;
  tipIcon?: 'Idea' | 'Info';
  children: (group: GroupRecord) => ReactNode;
}

/** The page of one setting of a group. */
export const SettingPage = ({ groupId, tip, tipIcon = 'Idea', children }: SettingPageProps) => (
  <GroupFrame groupId={groupId}>
    {(group) => (
      <MainViewList>
        {!!tip && <SettingTip icon={tipIcon}>{tip}</SettingTip>}
        {children(group)}
      </MainViewList>
    )}
  </GroupFrame>
);
