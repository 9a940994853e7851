/*
 * Lets somebody tick admins of a unit who are not in the group yet and adds them with one request.
 * Two lists are fetched, the unit's admins and the group's admins from that unit; those found only
 * in the first can be ticked, and the others follow below them, faded. The ticks are kept as ids
 * in local state. Saving sends the ones that are still candidates and then leaves the screen.
 */
import type { Person } from '@protocol';
import { useState } from 'react';

import { alreadyTold, useMethod } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Checkbox } from '@/Interface/Controls';
import { FormHeader } from '@/Interface/Header';
import { Label } from '@/Interface/Label';
import { ListItemPlaceholder, ListUserItem } from '@/Interface/ListItem';
import { MainView, MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { toggleItem } from '@/utils';

import { SettingTip } from '../frame/rows';

/** Brings more of a unit's admins into the group. */
export function GroupCollaboratorSettingsAdminsRolesAddMore({
  route,
}: ScreenProps<'GroupCollaboratorSettingsAdminsRolesAddMore'>) {
  const { groupId, unitId } = route.params;
  // Both lists are asked for as one page of up to 999, because the comparison below works on whole
  // lists and not page by page.
  const ofUnit = useMethod('v2:teams.listAdmins', { teamId: unitId, pageSize: 999 });
  const inGroup = useMethod('v2:groups.listAdmins', { groupId, teams: [unitId], pageSize: 999 });
  // Rows wait for both results. With the unit's list alone, people who are in the group already
  // would turn up as candidates for a moment. Until then the list gets no rows and a total of -1.
  const isLoaded = !!(ofUnit.result && inGroup.result);
  const added = inGroup.result?.items ?? [];
  const addedIds = new Set(added.map(({ _id }) => _id));
  // With A, B and C as the unit's admins and B in the group, addedIds holds B and the candidates
  // are A and C, in the order of the unit's list.
  const candidates = ofUnit.result?.items.filter(({ _id }) => !addedIds.has(_id)) ?? [];

  // The raw ticks, which can still hold the id of somebody who is no candidate any more. Use
  // userIds for what is shown and sent.
  const [chosen, setChosen] = useState<readonly string[]>([]);
  // Somebody else may have added one of them meanwhile.
  const userIds = chosen.filter((id) => candidates.some(({ _id }) => _id === id));
  const toggle = (id: string) => setChosen(toggleItem(chosen, id));

  const [isSending, run] = useProcessing();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });
  const save = () =>
    void run(async () => {
      // leave comes after the await, so a rejected request skips it and the screen stays open with
      // its ticks.
      await groupServerActions.groupAddAdmins({ groupId, unitId, userIds });
      leave();
    }, alreadyTold);

  function reload() {
    // Both are fetched again, since the candidates depend on both. Each call has its own catch, so
    // a failure of one leaves the other to finish and no rejection goes unhandled.
    void ofUnit.fetch().catch(alreadyTold);
    void inGroup.fetch().catch(alreadyTold);
  }

  return (
    <MainView>
      <FormHeader
        isModal
        title={__('groups.collaborator_settings.admins_and_roles.add_more.title')}
        cancelling={cancelling}
        action={__('system.save')}
        disabled={userIds.length === 0}
        processing={isSending}
        onAction={save}
      />
      <MainViewStaticDataList
        skipHeader
        data={
          isLoaded
            ? [
                ...candidates.map((person) => ({ person, isChosen: userIds.includes(person._id) })),
                ...added.map((person) => ({ person })),
              ]
            : []
        }
        keyExtractor={({ person }) => person._id}
        total={isLoaded ? candidates.length + added.length : -1}
        error={ofUnit.err ?? inGroup.err}
        refreshing={isLoaded && (ofUnit.loading || inGroup.loading)}
        reloadData={reload}
        ItemComponent={Admin}
        ItemPlaceholderComponent={Placeholder}
        onPress={({ person }) => toggle(person._id)}
        ListHeaderComponent={
          <SettingTip>
            {__('groups.collaborator_settings.admins_and_roles.add_more.tip.body')}
          </SettingTip>
        }
      />
    </MainView>
  );
}

/**
 * One shape for both kinds of row, so that they can share a single list.
 */
interface Row {
  person: Person;
  /** Nothing for somebody who is in the group already. */
  isChosen?: boolean;
}

/**
 * Compares with undefined instead of testing for a falsy value, since false is a candidate without
 * a tick. People already added get no onPress, which keeps their ids out of the ticks. For
 * candidates the whole row is the checkbox for assistive technology, and the drawn Checkbox is
 * hidden from it so that the state is not read out twice.
 */
const Admin = ({ person, isChosen, onPress }: RowProps<Row>) =>
  isChosen === undefined ? (
    <ListUserItem
      variant="Table"
      user={person}
      rightComponent={
        <Label size="Small" variant="Success">
          {__('system.added')}
        </Label>
      }
      style={{ opacity: 0.5 }}
    />
  ) : (
    <ListUserItem
      variant="Table"
      role="checkbox"
      aria-checked={isChosen}
      user={person}
      rightComponent={<Checkbox aria-hidden value={isChosen} />}
      onPress={onPress}
    />
  );

const Placeholder = () => <ListItemPlaceholder variant="Table" />;
