/*
 * Reads an optional groupId from the route, fetches the archived posts for it and hands the
 * fetched state to the list component that the main listing uses too.
 */
import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import type { HeaderOptions } from '@/Interface/Header';
import { MainView } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';
import { GroupSubtitle } from '@/screens/groups';

import { noticesArchive } from '../data';
import { NoticesList } from './NoticesList';

/** The posts that the person has put away. */
export function NoticesArchive({ route }: ScreenProps<'NoticesArchive'>) {
  // The screen can be opened without params; the empty object then leaves groupId undefined.
  const { groupId } = route.params ?? {};
  const notices = useDataFetch(noticesArchive, { groupId });

  return (
    <MainView>
      <GroupSubtitle />
      <NoticesList list={notices} groupId={groupId} />
    </MainView>
  );
}

NoticesArchive.navigationOptions = (): HeaderOptions => ({
  title: __('notices.archive_title'),
  variant: 'LargeTall',
  alwaysShowTitle: true,
});
