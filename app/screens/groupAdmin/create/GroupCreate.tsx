/*
 * Runs the wizard that creates a group in three screens. The screens pass no data to each other:
 * each writes to the shared draft in the store, and publishing reads the draft at the end. This
 * component owns what spans the screens, namely the current step, the sending state and the
 * clearing of the draft.
 */
import { useState } from 'react';

import { useProcessing, useSeed, useUnmount } from '@/hooks';
import { __ } from '@/i18n';
import { createHeaderStackNavigator } from '@/Interface/Header';
import { useWizard } from '@/Interface/Wizard';
import { Navigate } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { groupCreate, hasEntries } from './draft';
import { GroupCreateDetails } from './GroupCreateDetails';
import { GroupCreateOrganization } from './GroupCreateOrganization';
import { GroupCreateVariant } from './GroupCreateVariant';

/**
 * No screen takes parameters, because the entries travel through the draft.
 */
const Stack = createHeaderStackNavigator<{
  GroupCreateOrganization: undefined;
  GroupCreateVariant: undefined;
  GroupCreateDetails: undefined;
}>();

/** Founds a group: who owns it, what it can be used for, and its name. */
export function GroupCreate() {
  const draft = groupCreate.useSelector();
  const { clearValues } = groupCreate.useActions();
  // Mirrors the index of the navigator, so it also falls when the person goes back.
  const [step, setStep] = useState(0);
  const [isPublishing, run] = useProcessing();
  // The draft is in the store and would outlive this component. Without the clearing, the next
  // wizard would open with the old entries.
  useUnmount(clearValues);

  const seed = useSeed();
  const publish = () =>
    void run(async () => {
      const { organization, features, name, visibility } = draft;
      // Without an owner nothing is sent. The check also narrows the type for the id below.
      if (!organization) return;
      const groupId = await groupServerActions.create(seed, {
        title: name,
        accountId: organization._id,
        visibility,
        enabledFeatures: features,
      });
      // Reached after the server has answered with the new id. If the creation throws, the wizard
      // stays where it is.
      Navigate.openUrl(`/groups/${groupId}`);
    });

  // hasEntries ignores the organisation, so being past the first step counts as a change by
  // itself. At step 1 with an otherwise untouched draft, hasChanges is already true.
  const { screenOptions } = useWizard({
    title: __('system.create_new_group'),
    question: __('groups.create.cancel_title'),
    hasChanges: step > 0 || hasEntries(draft),
    isSending: isPublishing,
  });

  return (
    <Stack.Navigator
      screenOptions={screenOptions}
      screenListeners={{ state: ({ data }) => setStep(data.state.index) }}
    >
      <Stack.Screen name="GroupCreateOrganization">
        {({ navigation }) => (
          <GroupCreateOrganization onNext={() => navigation.navigate('GroupCreateVariant')} />
        )}
      </Stack.Screen>
      <Stack.Screen name="GroupCreateVariant">
        {({ navigation }) => (
          <GroupCreateVariant onNext={() => navigation.navigate('GroupCreateDetails')} />
        )}
      </Stack.Screen>
      <Stack.Screen name="GroupCreateDetails">
        {() => <GroupCreateDetails isPublishing={isPublishing} onPublish={publish} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
