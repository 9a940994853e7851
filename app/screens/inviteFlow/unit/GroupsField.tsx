import type { UnitGroupRow } from '@protocol';
import { useState } from 'react';

import { useMethod } from '@/api';
import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';
import { FormItemFailed, FormItemLoading } from '@/Interface/Form';
import { Navigate } from '@/navigation';
import { GroupChoices } from '@/screens/units';

import { type Invitee, type InviteFlowType, useInviteFlow } from '../InviteFlow';

interface GroupsFieldProps {
  required: boolean;
  error: boolean;
  value: readonly UnitGroupRow[];
  onChange: (groups: UnitGroupRow[]) => void;
}

/** The groups that the invited person will join: of the unit's, those that the viewer may invite to. */
export function GroupsField({ value, onChange, ...field }: GroupsFieldProps) {
  const { entityId: teamId } = useInviteFlow();
  const { result, err, fetch } = useMethod('v2:teams.listGroups', {
    teamId,
    canInviteMembers: true,
  });
  const label = __('units.invite_member.groups.title');

  if (err) return <FormItemFailed label={label} onRetry={fetch} />;
  if (!result) return <FormItemLoading label={label} onRetry={fetch} />;
  const { items } = result;
  if (items.length === 0) return null;
  return (
    <GroupChoices
      {...field}
      label={label}
      groups={items}
      value={value.map(({ _id }) => _id)}
      onChange={(ids) => onChange(ids.flatMap((id) => items.find(({ _id }) => _id === id) ?? []))}
    />
  );
}

/** The properties of the groups' field, and the way on, which members need a group for. */
export function useGroupsField() {
  const { entityId: _id, config } = useInviteFlow();
  const required = config.role === 'member';
  const [value, onChange] = useState<UnitGroupRow[]>([]);
  const [isMissing, setMissing] = useState(false);
  const lacksGroup = required && value.length === 0;

  /** Without a person, whose field has said so, it only checks the groups. */
  function goOn(member: Invitee | undefined, inviteType: InviteFlowType = 'CUSTOM') {
    setMissing(lacksGroup);
    if (lacksGroup) {
      Snackbar.add({ body: __('units.invite_member.groups.error'), variant: 'Error' });
    } else if (member) {
      const summary = required ? 'UnitInviteMemberSummary' : 'UnitInviteAdminSummary';
      void Navigate.to(summary, { _id, member, groups: value, inviteType });
    }
  }
  return { field: { required, error: isMissing && lacksGroup, value, onChange }, goOn };
}
