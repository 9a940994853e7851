import type { ReactNode } from 'react';

import { __ } from '@/i18n';
import { UnitFrame } from '@/screens/units';

import { InviteFlowProvider, useInviteFlowSelection } from '../InviteFlow';
import type { chosenMembers } from './chosenMembers';

interface UnitInviteStepProps {
  /** Most steps serve both flows. The names of those that invite admins begin alike. */
  route: { name: string; params: { _id: string } };
  /** For several people; else the route keeps the one. */
  list?: typeof chosenMembers;
  children: ReactNode;
}

/** The frame of every step of inviting to a unit. Only its admins bring in more of them. */
export function UnitInviteStep({ route, list, children }: UnitInviteStepProps) {
  const { _id } = route.params;
  const role = route.name.startsWith('UnitInviteAdmin') ? 'admin' : 'member';
  const selection = useInviteFlowSelection(list);

  return (
    <UnitFrame unitId={_id} isFor={({ canEdit }) => role === 'member' || canEdit}>
      {() => (
        <InviteFlowProvider {...selection} entityId={_id} config={{ role }}>
          {children}
        </InviteFlowProvider>
      )}
    </UnitFrame>
  );
}

/** The header of the steps that have no title of their own. */
export const titleOf = ({ route }: { route: { name: string } }) => ({
  title: __(
    route.name.startsWith('UnitInviteAdmin')
      ? 'units.invite_member.title_admin'
      : 'units.invite_member.title',
  ),
  alwaysShowTitle: true,
});
