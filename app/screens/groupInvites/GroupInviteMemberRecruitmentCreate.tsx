/*
 * Collects the values of a new recruitment link together with the unit it belongs to, sends them,
 * and replaces itself with the sharing screen. The form's values and the unit are kept in separate
 * states and are joined when sending. The unit has to be chosen first; until then a press on
 * create marks the field and sends nothing.
 */
import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing, useSeed } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { EditorPlaceholder, EditorScreen } from '@/Interface/Wizard';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';
import { groupServerActions, useGroup } from '@/screens/groups';
import { invitingUnits, UnitField } from '@/screens/inviteFlow';

import { LinkForm, type LinkValues, newLink } from './LinkForm';

type Props = ScreenProps<'GroupInviteMemberRecruitmentCreate'>;

/** Makes a recruitment link, and goes on to sharing it. */
export function GroupInviteMemberRecruitmentCreate({ route }: Props) {
  const [group, , error, restart] = useGroup(route.params._id);
  const [values, setValues] = useState(newLink);
  const [unitId, setUnitId] = useState<string>();
  const [isUnitMissing, setUnitMissing] = useState(false);
  const [isSending, run] = useProcessing();
  const seed = useSeed();
  const leave = useLeave();
  const form = useRef<ScrollView>(null);
  const title = __('groups.invite_member.create_recruitment_link.single_title');

  // Stands below the hooks, which must run on each render. Without a group the placeholder gets
  // the error; a group that lacks canInviteMembers counts as refused.
  if (!group?.canInviteMembers) {
    return (
      <EditorPlaceholder
        title={title}
        error={error}
        isRefused={!!group}
        refusal={__('groups.details.error.general.title')}
        onRetry={restart}
      />
    );
  }

  const units = invitingUnits(group);
  const unitWith = (id?: string) => units.find(({ _id }) => _id === id);
  // Merges into the latest state, so two changes in a row don't overwrite one another.
  const change = (fields: Partial<LinkValues>) => setValues((all) => ({ ...all, ...fields }));

  function chooseUnit(id: string) {
    setUnitId(id);
    setUnitMissing(false);
    // The cover may point at the unit's picture. If it is UNITS_COVER_IMAGE and the person
    // switches to a unit without a coverImage, it falls back to the group's, so the link doesn't
    // refer to a missing picture.
    if (!unitWith(id)?.coverImage) change({ imageRef: 'GROUPS_COVER_IMAGE' });
  }

  const create = () =>
    void run(async () => {
      // The unit field may be scrolled out of sight, as the footer has a create button too, hence
      // the jump to the top.
      if (!unitId) {
        setUnitMissing(true);
        form.current?.scrollTo({ y: 0 });
        return;
      }
      const link = await groupServerActions.inviteLink(seed, group._id, {
        ...values,
        teamId: unitId,
      });
      // Reached once the call has succeeded; a rejection skips it and the filled form stays.
      // Leaving comes before the next screen opens, and without a link nothing opens.
      leave();
      if (!link) return;
      await Navigate.immediate('GroupInviteMemberRecruitmentLink', {
        _id: link._id,
        summary: true,
      });
    }, alreadyTold);

  return (
    <EditorScreen
      ref={form}
      title={title}
      action={__('system.create')}
      onAction={create}
      processing={isSending}
      isSending={isSending}
      footer={
        <Button size="Large" variant="Primary" processing={isSending} onPress={create}>
          {__('system.create')}
        </Button>
      }
    >
      <LinkForm values={values} onChange={change} group={group} unit={unitWith(unitId)}>
        <UnitField
          units={units}
          value={unitId}
          onChange={chooseUnit}
          placeholder={__('form.select_unit')}
          description={__('groups.invite_member.recruitment_link_form.unit.note')}
          error={isUnitMissing && __('form.validation.required')}
        />
      </LinkForm>
    </EditorScreen>
  );
}

GroupInviteMemberRecruitmentCreate.navigationOptions = { headerShown: false };
