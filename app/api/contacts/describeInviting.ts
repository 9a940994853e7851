import type { InvitingOutcome } from '@protocol';

import { __ } from '@/i18n';

interface InvitingTexts {
  invited: string;
  added?: string;
}

/** The snackbar after inviting people, of whom some may have been added at once or be there already. */
export const describeInviting =
  ({ invited, added = __('alert.people_added') }: InvitingTexts) =>
  // An answer that says no more than `true` stands for invitations.
  ({ invited: hasInvited = true, added: hasAdded = false }: Partial<InvitingOutcome>) => {
    if (hasInvited) return hasAdded ? __('alert.people_added_and_invited') : invited;
    return hasAdded ? added : __('alert.nobody_invited');
  };
