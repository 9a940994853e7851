import type { GroupRecord } from '@protocol';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { MainViewList } from '@/Interface/MainView';

import { GroupFrame } from './GroupFrame';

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
        {!!tip && (
          <TipBubble
            variant="Informative"
            icon={tipIcon}
            header={__(tipIcon === 'Idea' ? 'system.tip' : 'system.info')}
            style={styles.tip}
          >
            {tip}
          </TipBubble>
        )}
        {children(group)}
      </MainViewList>
    )}
  </GroupFrame>
);

const styles = StyleSheet.create({ tip: { margin: 16 } });
