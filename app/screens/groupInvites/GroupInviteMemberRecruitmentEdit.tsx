import { useState } from 'react';

import { alreadyTold, useMethod } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { MainView } from '@/Interface/MainView';
import { LiveRecord } from '@/Interface/States';
import { Navigate, type ScreenProps, useCancel, useLeave } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { deepEqual } from '@/utils';

import { LinkForm, type LinkValues, newLink, valuesOf } from './LinkForm';

type Props = ScreenProps<'GroupInviteMemberRecruitmentEdit'>;

/** Changes what a recruitment link says and asks for, or deletes it. */
export function GroupInviteMemberRecruitmentEdit({ route }: Props) {
  const inviteId = route.params._id;
  const { result: link, err, fetch } = useMethod('v2:groups.inviteDetails', { inviteId });
  const [changes, setChanges] = useState<Partial<LinkValues>>({});
  const stored = link ? valuesOf(link) : newLink;
  const values = { ...stored, ...changes };
  const [isSaving, runSaving] = useProcessing();
  const [isDeleting, runDeletion] = useProcessing();
  const leave = useLeave();
  const cancelling = useCancel({ isSending: isSaving || isDeleting, onCancel: leave });

  const save = () =>
    void runSaving(async () => {
      await groupServerActions.updateInviteLink(inviteId, values);
      leave();
    }, alreadyTold);

  const remove = (groupId: string, unitId = '') =>
    void runDeletion(async () => {
      const isDeleted = await groupServerActions.deleteInviteLink(inviteId);
      if (isDeleted) Navigate.openUrl(`/groups/${groupId}/recruitment/${unitId}`);
    }, alreadyTold);

  return (
    <MainView>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('groups.invite_member.edit_recruitment_link.title')}
        leftComponent={<StackHeaderAction {...cancelling}>{__('system.cancel')}</StackHeaderAction>}
        rightComponent={
          !!link && (
            <StackHeaderAction
              bold
              disabled={isDeleting || deepEqual(values, stored)}
              processing={isSaving}
              onPress={save}
            >
              {__('system.save')}
            </StackHeaderAction>
          )
        }
      />
      <LiveRecord
        record={[link ?? undefined, !link && !err, err, fetch]}
        refusal={__('errors.not_found.title')}
        Placeholder={Loading}
      >
        {({ group, team }) => (
          <LinkForm
            values={values}
            onChange={(change) => setChanges((all) => ({ ...all, ...change }))}
            group={group}
            unit={team}
          >
            <Button
              size="Large"
              variant="Error"
              disabled={isSaving}
              processing={isDeleting}
              onPress={() => remove(group._id, team?._id)}
            >
              {__('groups.invite_member.edit_recruitment_link.remove')}
            </Button>
          </LinkForm>
        )}
      </LiveRecord>
    </MainView>
  );
}

GroupInviteMemberRecruitmentEdit.navigationOptions = { headerShown: false };
