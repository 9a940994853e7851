/*
 * Turns an access value into an icon, a label and a description for display. The texts are looked
 * up at each call, not once when the module loads.
 */
import type { GroupAccess } from '@protocol';
import { GroupMemberAccess } from '@protocol/constants';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';

/**
 * Each case adds its own part, so `join_instantly.label` is read from under this key.
 */
const TEXTS = 'groups.general.collaborator.access';

/** How people come into a group through a unit, in words. */
export function describeAccess(access: GroupAccess) {
  // There is no default: a value that matches no case gives undefined, so a new kind of access
  // needs its own case here.
  switch (access) {
    case GroupMemberAccess.PUBLIC_OPEN:
      return {
        icon: <Icons.Group />,
        label: __(`${TEXTS}.join_instantly.label`),
        description: __(`${TEXTS}.join_instantly.description`),
      };
    case GroupMemberAccess.PUBLIC_CLOSED:
      return {
        icon: <Icons.User variant="Request" />,
        label: __(`${TEXTS}.after_approval.label`),
        description: __(`${TEXTS}.after_approval.description`),
      };
    case GroupMemberAccess.PRIVATE:
      return {
        icon: <Icons.Lock />,
        label: __(`${TEXTS}.by_invitation_only.label`),
        description: __(`${TEXTS}.by_invitation_only.description`),
      };
  }
}
