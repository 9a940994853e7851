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
export function Notices({ route }: ScreenProps<'Notices'>) {
  const { groupId, newNoticeId } = route.params ?? {};
  const notices = useDataFetch(noticesList, { groupId });

  return (
    <MainView>
      <GroupSubtitle />
      <NoticesList list={notices} groupId={groupId} />
      {!!newNoticeId && <Celebration />}
    </MainView>
  );
}

Notices.navigationOptions = ({ route }: ScreenProps<'Notices'>): HeaderOptions => ({
  title: __('notices.title'),
  variant: 'LargeTall',
  alwaysShowTitle: true,
  headerRight: () => <NoticesHeaderActions {...route.params} />,
});
