/*
 * Loads a recruitment link, lets its values be changed, and saves or deletes it. Edits are kept
 * apart from the loaded record and laid over it on each render, so the form shows stored values
 * until a field is touched. Saving sends the differences and leaves, while deleting goes to
 * another page of the group.
 */
import { useState } from 'react';

import { alreadyTold, useMethod } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { EditorPlaceholder, EditorScreen } from '@/Interface/Wizard';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { changedFields } from '@/utils';

import { LinkForm, type LinkValues, valuesOf } from './LinkForm';

type Props = ScreenProps<'GroupInviteMemberRecruitmentEdit'>;

/** Changes what a recruitment link says and asks for, or deletes it. */
export function GroupInviteMemberRecruitmentEdit({ route }: Props) {
  const inviteId = route.params._id;
  const { result: link, err, fetch } = useMethod('v2:groups.inviteDetails', { inviteId });
  // Holds touched fields alone, so it can start empty before the link has loaded.
  const [changes, setChanges] = useState<Partial<LinkValues>>({});
  const [isSaving, runSaving] = useProcessing();
  const [isDeleting, runDeletion] = useProcessing();
  const leave = useLeave();
  const title = __('groups.invite_member.edit_recruitment_link.title');

  // Covers loading, failure and refusal: without a link the error is passed on, and a link that
  // came without canEdit is refused.
  if (!link?.canEdit) {
    return (
      <EditorPlaceholder
        title={title}
        error={err}
        isRefused={!!link}
        refusal={__('errors.not_found.title')}
        onRetry={() => void fetch()}
      />
    );
  }

  const { group, team } = link;
  const stored = valuesOf(link);
  const values = { ...stored, ...changes };
  // Compared with the stored values, because a touched field may be back where it began. Switching
  // requiresApproval from true to false and back leaves it in changes, yet there is nothing to
  // save, and the save action goes away.
  const changed = changedFields(stored, values);

  const save = () =>
    void runSaving(async () => {
      // A rejected update throws past leave(), so the edits remain on screen.
      await groupServerActions.updateInviteLink(inviteId, changed);
      leave();
    }, alreadyTold);

  const remove = () =>
    void runDeletion(async () => {
      // Navigation waits for a truthy answer; otherwise the person stays on this form. The two
      // processing states are separate so that the spinner shows on the button that was pressed.
      const isDeleted = await groupServerActions.deleteInviteLink(inviteId);
      if (isDeleted) Navigate.openUrl(`/groups/${group._id}/recruitment/${team?._id}`);
    }, alreadyTold);

  return (
    <EditorScreen
      title={title}
      action={__('system.save')}
      onAction={Object.keys(changed).length > 0 ? save : undefined}
      processing={isSaving}
      isSending={isSaving || isDeleting}
      footer={
        <Button
          size="Large"
          variant="Error"
          disabled={isSaving}
          processing={isDeleting}
          onPress={remove}
        >
          {__('groups.invite_member.edit_recruitment_link.remove')}
        </Button>
      }
    >
      <LinkForm
        values={values}
        onChange={(change) => setChanges((all) => ({ ...all, ...change }))}
        group={group}
        unit={team}
      />
    </EditorScreen>
  );
}

GroupInviteMemberRecruitmentEdit.navigationOptions = { headerShown: false };
