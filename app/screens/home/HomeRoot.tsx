/*
 * Home's screen shows the feed and reports a page view through the tracking hook. Its header is
 * set apart from the body, so the title and the bell take no props and read the store themselves.
 */
import { Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { type NavigatorHeaderProps, RootStackHeader } from '@/Interface/Header';
import { ActionWidget } from '@/screens/groups';

import { Feed } from './feed/Feed';
import { HomeTitle } from './header/HomeTitle';
import { NotificationsBell } from './header/NotificationsBell';

export function HomeRoot() {
  useTrackingWhenFocused(Tracking.HomePageViewed);
  return <Feed />;
}

HomeRoot.navigationOptions = () => ({
  title: __('system.home'),
  header: (props: NavigatorHeaderProps) => (
    <RootStackHeader
      {...props}
      title={<HomeTitle />}
      rightComponent={
        <>
          <ActionWidget />
          <NotificationsBell />
        </>
      }
    />
  ),
});
