/*
 * Runs the wizard that adds a unit to a group and gathers the answers in one Collaboration object,
 * held by Wizard. Each step gets that object, an onChange that merges its part into it, and an
 * onNext that opens whatever stepAfter names or, on the summary, publishes. Publishing makes the
 * request, closes the wizard and opens the list of units with the new one marked. Only an owner of
 * the group gets to the steps.
 */
import type { GroupRecord } from '@protocol';
import { useState } from 'react';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { createHeaderStackNavigator, StackHeader, StackHeaderAction } from '@/Interface/Header';
import { MainView } from '@/Interface/MainView';
import { useWizard } from '@/Interface/Wizard';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';
import { GroupFrame, groupServerActions, useGroup } from '@/screens/groups';

import { ContactPersonStep } from './ContactPersonStep';
import { EventsStep, NoticesStep, TaskSharingStep } from './permissionSteps';
import { type Collaboration, placeOf, type Step, stepAfter } from './steps';
import { SummaryStep } from './SummaryStep';
import { UnitStep } from './UnitStep';

/** Brings a unit into a group: which one, who answers for it, and what its people may do. */
export function GroupAddCollaborator({ route }: ScreenProps<'GroupAddCollaborator'>) {
  const groupId = route.params._id;
  const [group] = useGroup(groupId);
  const leave = useLeave();
  // While the group is missing, or for somebody who does not own it, a header with a cancel button
  // stands here instead. GroupFrame is given a child that draws nothing, so only what the frame
  // shows by itself can appear.
  if (group?.isOwner) return <Wizard group={group} />;
  return (
    <MainView>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('groups.add_collaborator.title')}
        rightComponent={
          <StackHeaderAction onPress={leave}>{__('system.cancel')}</StackHeaderAction>
        }
      />
      <GroupFrame groupId={groupId}>{() => null}</GroupFrame>
    </MainView>
  );
}

/**
 * The steps take no route params; their data comes as props from the state in Wizard.
 */
const Stack = createHeaderStackNavigator<Record<Step, undefined>>();

/**
 * Which step follows is up to stepAfter, which also looks at the group, and not to the order here.
 * `as const` keeps the names as literals for the typed navigator, and the titles are keys that are
 * translated on render.
 */
const screens = [
  { name: 'Unit', Content: UnitStep, title: 'groups.add_collaborator.title' },
  {
    name: 'ContactPerson',
    Content: ContactPersonStep,
    title: 'groups.add_collaborator.members.title',
  },
  {
    name: 'TaskSharing',
    Content: TaskSharingStep,
    title: 'groups.add_collaborator.tasks_sharing_and_requests.title',
  },
  { name: 'Events', Content: EventsStep, title: 'groups.add_collaborator.events.title' },
  { name: 'Notices', Content: NoticesStep, title: 'groups.add_collaborator.posts.title' },
  { name: 'Summary', Content: SummaryStep, title: 'groups.add_collaborator.summary.title' },
] as const;

function Wizard({ group }: { group: GroupRecord }) {
  const [value, setValue] = useState<Collaboration>({});
  // Builds on the earlier state, so two changes before the next render are both kept. A key that
  // is left out stays, while one given as undefined is cleared: after { contact }, a change of {
  // canRequest: undefined } still has the contact.
  const change = (changes: Collaboration) => setValue((earlier) => ({ ...earlier, ...changes }));
  const [isPublishing, run] = useProcessing();
  const leave = useLeave();

  const publish = () =>
    void run(async () => {
      // The unit and the contact are held as whole records but sent as ids. Whatever else the
      // steps have gathered goes along unchanged as permissions.
      const { unit, contact, ...permissions } = value;
      // Both are optional in Collaboration, so without either of them nothing is sent and the
      // wizard stays.
      if (!unit || !contact) return;
      const added = await groupServerActions.addCollaborator(
        group._id,
        { teamId: unit._id, contact: contact._id, ...permissions },
        { unit, group },
      );
      // Reached only when the request did not reject; otherwise the wizard stays open with its
      // answers. If the result is missing or empty, newCollab is undefined and the list opens
      // without a marked unit.
      leave();
      void Navigate.immediate('GroupCollaborators', { _id: group._id, newCollab: added?.[0]?._id });
    }, alreadyTold);

  // The question about discarding depends on the unit alone, because the contact and the
  // permissions are chosen for a unit.
  const { screenOptions } = useWizard({
    title: __('groups.add_collaborator.title'),
    question: __('groups.add_collaborator.discard.title'),
    hasChanges: !!value.unit,
    isSending: isPublishing,
  });

  // The screens use render functions, so each draws with the present value. A component created
  // inline here would be a new type on every render, and React would drop the state of the step.
  return (
    <Stack.Navigator screenOptions={screenOptions}>
      {screens.map(({ name, Content, title }) => (
        <Stack.Screen key={name} name={name} options={{ title: __(title) }}>
          {({ navigation }) => (
            <Content
              {...{ group, value, isPublishing }}
              steps={placeOf(name)}
              onChange={change}
              onNext={
                name === 'Summary' ? publish : () => navigation.navigate(stepAfter(name, group))
              }
            />
          )}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}
