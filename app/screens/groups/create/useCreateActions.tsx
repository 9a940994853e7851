/*
 * Lists what can be created as ready-made menu entries, each with its label, colours, icon and a
 * function that opens the form. Every entry is built first with its right in isAllowed, and the
 * list is then filtered by it, so an entry and its condition stand together.
 */
import type { GroupRecord } from '@protocol';

import { useUser } from '@/core/store';
import { Icons } from '@/Interface/Icons';
import { palette } from '@/Interface/Theme';
import { __ } from '@/i18n';
import { Navigate } from '@/navigation';

export type CreatingGroup = Pick<
  GroupRecord,
  | '_id'
  | 'canRequest'
  | 'canCreateEvent'
  | 'canCreateNotice'
  | 'featureRequestsEnabled'
  | 'featureEventsEnabled'
  | 'featureNoticesEnabled'
>;

/**
 * Taken from the hook's own result, so a field added to the entries below reaches the buttons
 * without a second declaration.
 */
export type CreateAction = ReturnType<typeof useCreateActions>[number];

/** What the person may create: in the group if one is given, else anywhere. */
export function useCreateActions(group?: CreatingGroup) {
  const user = useUser();
  // Returns a function, so nothing navigates until the entry is pressed. Without a group the route
  // gets undefined as its parameters.
  const opening = (route: 'RequestCreate' | 'EventCreate' | 'NoticeCreate') => () =>
    void Navigate.to(route, group && { groupId: group._id });

  // The circles are light in both themes, so their icons take the palette's own dark shades.
  const actions = [
    {
      isAllowed: group ? group.canRequest && group.featureRequestsEnabled : user?.canCreateRequest,
      label: __('form.new_request'),
      color: palette.BlueSky,
      icon: (
        <>
          <Icons.Add size={12} color={palette.BlueSkyDark} />
          <Icons.Wave size={20} color={palette.BlueSkyDark} />
        </>
      ),
      open: opening('RequestCreate'),
    },
    {
      isAllowed: group ? group.canCreateEvent && group.featureEventsEnabled : user?.canCreateEvent,
      label: __('events.create_wizard.modal_title'),
      color: palette.Salmon,
      icon: <Icons.Calendar variant="Add" size={20} color={palette.SalmonDark} />,
      open: opening('EventCreate'),
    },
    {
      isAllowed: group
        ? group.canCreateNotice && group.featureNoticesEnabled
        : user?.canCreateNotice,
      label: __('notices.create_wizard.modal_title'),
      color: palette.FreshMintTint,
      icon: (
        <>
          <Icons.Add size={12} color={palette.FreshMintDark} />
          <Icons.Post size={20} color={palette.FreshMintDark} />
        </>
      ),
      open: opening('NoticeCreate'),
    },
  ];
  // Keeps the order above, and may leave nothing. In a group, both the person's right and the
  // group's feature must hold, and the user's general rights don't count; without a group, a
  // missing user leaves undefined, which drops the entry.
  return actions.filter(({ isAllowed }) => isAllowed);
}
