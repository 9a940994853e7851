import type { GroupRecord } from '@protocol';
import { useState } from 'react';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { MainView } from '@/Interface/MainView';
import { Navigate, type ScreenProps, useCancel, useLeave } from '@/navigation';
import { GroupFrame, groupServerActions } from '@/screens/groups';
import { invitingUnits, UnitField } from '@/screens/inviteFlow';

import { LinkForm, type LinkValues, newLink } from './LinkForm';

type Props = ScreenProps<'GroupInviteMemberRecruitmentCreate'>;

/** Makes a recruitment link, and goes on to sharing it. */
export function GroupInviteMemberRecruitmentCreate({ route }: Props) {
  const groupId = route.params._id;
  const [values, setValues] = useState(newLink);
  const [teamId, setTeamId] = useState<string>();
  const [isUnitMissing, setUnitMissing] = useState(false);
  const [isSending, run] = useProcessing();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });
  const change = (fields: Partial<LinkValues>) => setValues((all) => ({ ...all, ...fields }));

  const create = () =>
    void run(async () => {
      if (!teamId) return setUnitMissing(true);
      const link = await groupServerActions.inviteLink(groupId, { ...values, teamId });
      leave();
      if (!link) return;
      await Navigate.immediate('GroupInviteMemberRecruitmentLink', {
        _id: link._id,
        summary: true,
      });
    }, alreadyTold);

  function drawForm(group: GroupRecord) {
    const units = invitingUnits(group);
    const unitWith = (id?: string) => units.find(({ _id }) => _id === id);
    function choose(id: string) {
      setTeamId(id);
      setUnitMissing(false);
      if (!unitWith(id)?.coverImage) change({ imageRef: 'GROUPS_COVER_IMAGE' });
    }
    const unitField = (
      <UnitField
        units={units}
        value={teamId}
        onChange={choose}
        placeholder={__('form.select_unit')}
        description={__('groups.invite_member.recruitment_link_form.unit.note')}
        error={isUnitMissing && __('form.validation.required')}
      />
    );
    return (
      <LinkForm {...{ values, group, unitField }} unit={unitWith(teamId)} onChange={change}>
        <Button size="Large" variant="Primary" processing={isSending} onPress={create}>
          {__('system.create')}
        </Button>
      </LinkForm>
    );
  }

  return (
    <MainView>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('groups.invite_member.create_recruitment_link.single_title')}
        leftComponent={<StackHeaderAction {...cancelling}>{__('system.cancel')}</StackHeaderAction>}
        rightComponent={
          <StackHeaderAction bold processing={isSending} onPress={create}>
            {__('system.create')}
          </StackHeaderAction>
        }
      />
      <GroupFrame groupId={groupId} isFor={({ canInviteMembers }) => canInviteMembers}>
        {drawForm}
      </GroupFrame>
    </MainView>
  );
}

GroupInviteMemberRecruitmentCreate.navigationOptions = { headerShown: false };
