/*
 * Runs the wizard for a new help request and owns its state: the group, the unit, the form's
 * values and the hours of own work. The chosen group's record is loaded here, and from it follow
 * the possible publishers, the offered settings and which step comes first. The steps receive
 * values and report changes back, so going back and forth loses nothing. Publishing sends
 * everything at once, leaves the wizard and then shows the summary.
 */
import { useState } from 'react';

import { alreadyTold, Tracking, useMethod } from '@/api';
import { useSeed } from '@/hooks';
import { __ } from '@/i18n';
import { createHeaderStackNavigator, StackHeader } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { MainView, useIsStalled } from '@/Interface/MainView';
import { celebrate, useWizard } from '@/Interface/Wizard';
import { type ScreenProps, useLeave } from '@/navigation';

import { requestServerActions } from '../actions';
import { fieldsOf, onlyOffered, useOfferedSettings } from '../form/options';
import { useRequestForm } from '../form/useRequestForm';
import { emptyValues } from '../form/values';
import { noOwnWork } from './ownWork';
import { publishersOf } from './publishers';
import { RequestCreateDetails } from './RequestCreateDetails';
import { RequestCreateGroup } from './RequestCreateGroup';
import { RequestCreatePublishAs } from './RequestCreatePublishAs';
import { RequestCreateSummary } from './RequestCreateSummary';

const Stack = createHeaderStackNavigator<{
  RequestCreateGroup: undefined;
  RequestCreatePublishAs: undefined;
  RequestCreateDetails: undefined;
}>();

/** Asking for help: where, in whose name, and what. Steps that the given group decides are left out. */
export function RequestCreate({ route }: ScreenProps<'RequestCreate'>) {
  const givenId = route.params?.groupId;
  const [groupId, setGroupId] = useState(givenId);
  const loaded = useMethod('v2:groups.single', { groupId });
  // After a change of group the result may still be the former one's. Comparing the ids keeps its
  // publishers and settings from being used for the new group.
  const group = loaded.result && loaded.result._id === groupId ? loaded.result : undefined;
  // Waiting counts only while a group is chosen and neither its record nor an error has come.
  const { isStalled } = useIsStalled(!!groupId && !group && !loaded.err);

  const publishers = group ? publishersOf(group) : [];
  const [unitId, setUnitId] = useState<string>();
  // A sole publisher is taken without asking. With several, this stays undefined until one is
  // picked.
  const unit =
    publishers.length === 1 ? publishers[0] : publishers.find(({ _id }) => _id === unitId);

  // Stays undefined while a given group loads, because its publishers decide where to start.
  const [firstStep, setFirstStep] = useState<'Group' | 'PublishAs' | 'Details' | undefined>(
    givenId ? undefined : 'Group',
  );
  // State is set during render, which React allows for a component's own state; the check on
  // firstStep keeps it from looping. The step is decided once: a given group with one publisher
  // starts at Details, another number starts at PublishAs, and a failed or stalled load falls back
  // to Group.
  if (!firstStep) {
    if (group) setFirstStep(publishers.length === 1 ? 'Details' : 'PublishAs');
    else if (loaded.err || isStalled) setFirstStep('Group');
  }

  const [values, change] = useRequestForm(emptyValues);
  const [ownWork, setOwnWork] = useState(noOwnWork);
  const [isPublishing, setPublishing] = useState(false);
  const isOwnWork = !!group?.allowSelfRegistration;
  const offered = useOfferedSettings(group, isOwnWork);
  // The full values stay in state, and what the group does not offer is left out here. The form
  // and publish share this result, so what is sent matches what is shown.
  const shownValues = onlyOffered(values, offered);

  const seed = useSeed();
  const leave = useLeave();
  // Changes are found by comparing objects by identity. Editing the own work makes a new object,
  // so it counts as a change even when the old text is typed back in.
  const { screenOptions } = useWizard({
    title: __('requests.create_wizard.modal_title'),
    question: __('requests.create_wizard.discard.title'),
    onAsk: () => Tracking.NewRequestViewed({ step: 'CancelPrompt' }),
    hasChanges: groupId !== givenId || !!unitId || values !== emptyValues || ownWork !== noOwnWork,
    isSending: isPublishing,
  });

  async function publish() {
    // The button stays reachable during sending, so a second press has to end here.
    if (!group || !unit || isPublishing) return;
    setPublishing(true);
    const requestId = await requestServerActions
      .create(seed, {
        ...fieldsOf(shownValues),
        groupId: group._id,
        authorTeamId: unit._id,
        ...(isOwnWork && { allowSelfRegistration: true, ...ownWork }),
      })
      .catch(alreadyTold);

    // Without an id the request was not created: the button is released and the wizard stays open
    // with its values. After success isPublishing stays true, as the wizard is being left.
    if (!requestId) return setPublishing(false);
    Tracking.NewRequestCreated();
    leave();
    celebrate(<RequestCreateSummary />);
  }

  // The navigator reads initialRouteName when it mounts, so it must not be drawn before the first
  // step is known.
  if (!firstStep) {
    return (
      <MainView>
        <StackHeader rightComponent={screenOptions.rightComponent} />
        <Loading />
      </MainView>
    );
  }

  const withGroup = { subtitle: group?.title } as object;
  return (
    <Stack.Navigator initialRouteName={`RequestCreate${firstStep}`} screenOptions={screenOptions}>
      <Stack.Screen name="RequestCreateGroup">
        {({ navigation: steps }) => (
          <RequestCreateGroup
            groupId={groupId}
            isLoading={loaded.loading}
            hasFailed={!!loaded.err || isStalled}
            hasPublishers={!group || publishers.length > 0}
            onChoose={(chosenId) => {
              // Choosing the same group again changes no state and so would load nothing. If its
              // record is missing, this asks for it once more.
              if (chosenId === groupId) return void (group || loaded.fetch());
              // The unit belongs to the former group and is cleared along with it. The form's
              // values are kept.
              setGroupId(chosenId);
              setUnitId(undefined);
            }}
            onNext={() => {
              // With no publishers, whether the group has none or is not loaded yet, neither
              // branch applies and the person stays on this step.
              if (publishers.length === 1) steps.navigate('RequestCreateDetails');
              else if (publishers.length > 1) steps.navigate('RequestCreatePublishAs');
            }}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="RequestCreatePublishAs" options={withGroup}>
        {({ navigation: steps }) => (
          <RequestCreatePublishAs
            publishers={publishers}
            value={unit}
            onChange={setUnitId}
            onNext={() => steps.navigate('RequestCreateDetails')}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="RequestCreateDetails" options={withGroup}>
        {() =>
          group && (
            <RequestCreateDetails
              {...{ group, offered, isPublishing, ownWork }}
              value={shownValues}
              onChange={change}
              onChangeOwnWork={(next) => setOwnWork({ ...ownWork, ...next })}
              onPublish={() => void publish()}
            />
          )
        }
      </Stack.Screen>
    </Stack.Navigator>
  );
}
