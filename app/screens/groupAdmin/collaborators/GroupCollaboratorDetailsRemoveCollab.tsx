/*
 * Removes a unit from a group in two stages: first it shows the consequences, then it asks for the
 * unit's name to be typed. The warning and the group are fetched separately, and the consequences
 * appear only when both have arrived and the unit is found in the group. Cancelling and a finished
 * removal both leave through the same function, and the removal then goes one screen further back.
 */
import { alreadyTold, useMethod } from '@/api';
import { NativeAlert } from '@/core/store';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { MainView } from '@/Interface/MainView';
import { LiveRecord, NotFound } from '@/Interface/States';
import { Navigate, type ScreenProps, useCancel, useLeave } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { Consequences } from './Consequences';

/** Ends a unit's part in a group, after saying what goes with it. */
export function GroupCollaboratorDetailsRemoveCollab({
  route,
}: ScreenProps<'GroupCollaboratorDetailsRemoveCollab'>) {
  const { groupId, unitId } = route.params;
  const warning = useMethod('v2:groups.removeCollabWarning', { groupId, teamId: unitId });
  const answer = useMethod('v2:groups.single', { groupId });
  const effects = warning.result;
  const group = answer.result;
  // Undefined both while the group is loading and when the unit isn't part of it. The render tells
  // these apart by checking group first, so NotFound doesn't appear during loading.
  const unit = group?.sharedWithGroups.find(({ teamId }) => teamId === unitId)?.team;
  // If both requests fail, only the error of the warning is shown.
  const error = warning.err ?? answer.err;

  const [isRemoving, run] = useProcessing();
  const leave = useLeave();
  // Is told about a running removal, so that cancelling can take it into account.
  const cancelling = useCancel({ isSending: isRemoving, onCancel: leave });

  const remove = () =>
    void run(async () => {
      // Has to finish before anything closes: if it rejects, neither leave nor pop runs, the
      // screen stays open and the error goes to alreadyTold.
      await groupServerActions.removeCollaborator(groupId, unitId);
      leave();
      // Under this screen lies the unit's menu, which has lost its unit.
      void Navigate.pop();
    }, alreadyTold);

  // Fetches both again, whichever failed, and each has its own catch so that one failure doesn't
  // stop the other.
  function retry() {
    void warning.fetch().catch(alreadyTold);
    void answer.fetch().catch(alreadyTold);
  }

  return (
    <MainView>
      <StackHeader
        isModal
        alwaysShowTitle
        title={
          unit
            ? __('groups.remove_collaborator.title', {
                unitName: unit.name,
                groupName: group.title,
              })
            : __('groups.remove_collaborator.action')
        }
        rightComponent={
          <StackHeaderAction {...cancelling}>{__('system.cancel')}</StackHeaderAction>
        }
      />
      {group && !unit ? (
        <NotFound />
      ) : (
        <LiveRecord
          record={[
            effects && group && unit ? { group, unit, effects } : undefined,
            !error,
            error,
            retry,
          ]}
          refusal={__('groups.details.error.general.title')}
          Placeholder={Loading}
        >
          {(loaded) => (
            <Consequences
              {...loaded}
              isRemoving={isRemoving}
              onRemove={() => confirmByName(loaded.unit.name, remove)}
            />
          )}
        </LiveRecord>
      )}
    </MainView>
  );
}

/** There is no way back, so a press alone is not enough. */
function confirmByName(unitName: string, onConfirm: () => void) {
  NativeAlert.prompt(
    __('groups.server_actions.remove_collaborator.confirm_title'),
    __('groups.server_actions.remove_collaborator.confirm_description', { unitName }),
    [
      { text: __('system.cancel'), style: 'cancel' },
      {
        text: __('system.remove'),
        style: 'destructive',
        // The comparison is exact, so for a unit named 'Berg' neither 'berg' nor 'Berg ' will do.
        // A mismatch shows an alert and removes nothing; trying again starts from the button.
        onPress: (typed) =>
          typed === unitName
            ? onConfirm()
            : NativeAlert.alert(__('groups.remove_collaborator.error')),
      },
    ],
  );
}
