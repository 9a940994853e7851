/*
 * Lists what waits for the person and keeps it fresh while the screen is in use. The list
 * definition names the server method and when to refresh, useDataFetch reads it, and the view
 * renders each row through CardInvite, with its skeleton or an empty state where there are no
 * rows.
 */
import { defineList, Tracking, useDataFetch, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import type { HeaderOptions } from '@/Interface/Header';
import { Illustration } from '@/Interface/Illustrations';
import { MainViewStaticDataList } from '@/Interface/MainView';

import { CardInvite, CardInvitePlaceholder } from './CardInvite';

const invitesList = defineList({
  key: 'Profile.Invites.List',
  name: 'v2:users.listInvites',
  refreshOnScreen: 'Invites',
  autoRefresh: 25_000,
});

/** What waits for the person: invitations, notes, and their own requests to join. */
export function Invites() {
  const list = useDataFetch(invitesList);
  useTrackingWhenFocused(Tracking.InvitesListingViewed);

  // The row component and its placeholder are passed as a pair, because their outer styles match.
  // The scroll indicator is hidden while the empty state shows.
  return (
    <MainViewStaticDataList
      list={list}
      data={list.data}
      ItemComponent={CardInvite}
      ItemPlaceholderComponent={CardInvitePlaceholder}
      emptyState={{
        illustration: <Illustration.Walking />,
        title: __('invites.empty_state.title'),
        body: __('invites.empty_state.body'),
      }}
      showsVerticalScrollIndicator={list.data.length > 0}
    />
  );
}

Invites.navigationOptions = (): HeaderOptions => ({
  title: __('system.invitations'),
  variant: 'LargeTall',
  alwaysShowTitle: true,
});
