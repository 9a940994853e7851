import { useEffect, useState } from 'react';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import type { HeaderOptions } from '@/Interface/Header';
import { MainView } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';
import { GroupSubtitle } from '@/screens/groups';

import { noticesList } from '../data';
import { Celebration } from './Celebration';
import { NoticesHeaderActions } from './NoticesHeaderActions';
import { NoticesList } from './NoticesList';

/** The posts of all the person's groups and units, or of one group. */
export function Notices({ route, navigation }: ScreenProps<'Notices'>) {
  const { groupId, newNoticeId } = route.params ?? {};
  const notices = useDataFetch(noticesList, { groupId });

  // Taken out of the address, so that a reload of the page celebrates nothing again.
  const [celebrated, celebrate] = useState<string>();
  if (newNoticeId && newNoticeId !== celebrated) celebrate(newNoticeId);
  useEffect(() => {
    if (newNoticeId) navigation.setParams({ newNoticeId: undefined });
  }, [newNoticeId, navigation]);

  return (
    <MainView>
      <GroupSubtitle />
      <NoticesList list={notices} groupId={groupId} />
      {celebrated && <Celebration key={celebrated} />}
    </MainView>
  );
}

Notices.navigationOptions = ({ route }: ScreenProps<'Notices'>): HeaderOptions => ({
  title: __('notices.title'),
  variant: 'LargeTall',
  alwaysShowTitle: true,
  rightComponent: () => <NoticesHeaderActions {...route.params} />,
});
