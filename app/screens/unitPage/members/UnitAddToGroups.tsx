/*
 * Adds one member of a unit to more of its groups. The outer component loads the member and the
 * groups that take invitations, and hands them on as one record, so the form mounts only when both
 * are there. The form keeps the choice, sends it through the server action and leaves after that
 * has succeeded. If the action fails, the leaving is skipped and the choice is kept.
 */
import type { MemberProfileRecord, UnitGroupRow } from '@protocol';
import { useState } from 'react';

import { alreadyTold, useMethod } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { FormHeader } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { LiveRecord } from '@/Interface/States';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';
import { useMember } from '@/screens/members';
import { GroupChoices, NoGroups, unitServerActions } from '@/screens/units';
import { displayName } from '@/utils';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    UnitAddToGroups: { _id: string; unitId: string };
  }
}

/** Puts a member of a unit into more of the unit's groups. */
export function UnitAddToGroups({ route }: ScreenProps<'UnitAddToGroups'>) {
  const { _id, unitId } = route.params;
  const [member, , memberError, restart] = useMember(_id, unitId);
  const answer = useMethod('v2:teams.listGroups', { teamId: unitId, canInviteMembers: true });
  const groups = answer.result?.items;
  // Either failure counts for the whole screen, and the member's error goes first when both
  // requests fail.
  const error = memberError ?? answer.err;
  const leave = useLeave();

  // Both requests start again whichever of them failed, because the screen shows them as one
  // record.
  function retry() {
    restart();
    void answer.fetch().catch(alreadyTold);
  }

  // This header offers a way out while something is still missing. Once both parts are loaded it
  // yields to the form's own header, which also has the action to add.
  return (
    <MainView>
      {!(member && groups) && (
        <FormHeader
          isModal
          title={__('units.invite_member.groups.title')}
          cancelling={{ onPress: leave }}
        />
      )}
      <LiveRecord
        record={[member && groups && { member, groups }, !error, error, retry]}
        refusal={__('units.details.error.general.title')}
        Placeholder={Loading}
      >
        {(loaded) => <AddToGroups {...loaded} unitId={unitId} />}
      </LiveRecord>
    </MainView>
  );
}

// The screen renders its headers itself, so the navigator's is turned off.
UnitAddToGroups.navigationOptions = { headerShown: false };

interface AddToGroupsProps {
  member: MemberProfileRecord;
  groups: UnitGroupRow[];
  unitId: string;
}

function AddToGroups({ member, groups, unitId }: AddToGroupsProps) {
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [isMissing, setMissing] = useState(false);
  const [isSending, run] = useProcessing();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });
  const joined = member.teamUserGroups?.map(({ _id }) => _id) ?? [];

  function add() {
    // Nothing is sent without a choice. The flag is never reset, but the error also asks for an
    // empty choice, so picking a group hides it and dropping the last one brings it back.
    if (chosen.length === 0) return setMissing(true);
    void run(async () => {
      await unitServerActions.addToGroups({ user: member, unitId, groupIds: [...chosen] });
      leave();
    }, alreadyTold);
  }

  // Adding is disabled when no group is left to join: with groups A and B and only A joined it
  // stays enabled. An empty list of groups disables it as well, since every holds for an empty
  // array.
  return (
    <>
      <FormHeader
        isModal
        title={__('units.invite_member.groups.title')}
        subtitle={displayName(member)}
        cancelling={cancelling}
        action={__('system.add')}
        disabled={groups.every(({ _id }) => joined.includes(_id))}
        processing={isSending}
        onAction={add}
      />
      {groups.length === 0 ? (
        <NoGroups unitId={unitId} onClose={leave} />
      ) : (
        <MainViewScroll>
          <GroupChoices
            required
            label={__('units.add_to_groups.select_groups')}
            error={isMissing && chosen.length === 0}
            {...{ groups, joined }}
            value={chosen}
            onChange={setChosen}
          />
        </MainViewScroll>
      )}
    </>
  );
}
