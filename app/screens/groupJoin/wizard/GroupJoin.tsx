/*
 * Runs the joining of a group as a wizard of one to three steps: choosing a unit, proving who you
 * are, and sending the request. GroupJoin waits for the group's record and then mounts Steps,
 * which holds the choice, the message and the list of steps that the nested screens share.
 * Choosing a unit sets that state and then navigates. The last step calls back into `send`, which
 * asks the server, celebrates, leaves and runs `onJoined`.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { useState } from 'react';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { createHeaderStackNavigator, StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { LiveRecord } from '@/Interface/States';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';
import { groupServerActions, useGroup } from '@/screens/groups';

import { celebrate } from '../GroupJoinSummary';
import { asksForIdentity, joinableUnits, needsApproval } from '../joinable';
import { SelectUnit } from './SelectUnit';
import { SubmitRequest } from './SubmitRequest';
import { VerifyIdentity } from './VerifyIdentity';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    /** `onJoined` runs when the person has joined or asked to, under the page that says so. */
    GroupJoin: { onJoined?: () => void };
  }
}

type StepName = 'GroupJoinSelectUnit' | 'GroupJoinExternalVerification' | 'GroupJoinSubmitRequest';

/**
 * No step takes params. They get their data from the render functions in Steps, and so follow its
 * state and the group's changes.
 */
const Stack = createHeaderStackNavigator<Record<StepName, undefined>>();

/** Joining a group where a press does not do: choose a unit, verify, agree, ask. */
export function GroupJoin({ route }: ScreenProps<'GroupJoin'>) {
  const { _id, onJoined } = route.params;
  const record = useGroup(_id);
  const leave = useLeave();
  // Until there is a group the nested navigator isn't mounted, and neither is its header, so a
  // separate header offers the way out.
  return (
    <>
      {!record[0] && <StackHeader rightComponent={<CancelAction onPress={leave} />} />}
      <LiveRecord
        record={record}
        refusal={__('groups.details.error.general.title')}
        Placeholder={Loading}
      >
        {(group) => <Steps group={group} onJoined={onJoined} />}
      </LiveRecord>
    </>
  );
}

const CancelAction = (props: { disabled?: boolean; onPress: () => void }) => (
  <StackHeaderAction bold {...props}>
    {__('system.cancel')}
  </StackHeaderAction>
);

interface StepsProps {
  group: GroupRecord;
  onJoined?: () => void;
}

/**
 * Mounted only once the group is there, which lets the initial state be worked out from it.
 */
function Steps({ group, onJoined }: StepsProps) {
  const units = joinableUnits(group);
  // Fixed at mount, although `units` is worked out anew on each render. Otherwise a fall from two
  // units to one would take the first step out of the path while the person is in the wizard.
  const [hasChoice] = useState(units.length > 1);
  // A single unit is chosen without asking. With no units `units[0]` is undefined, so nothing is
  // chosen and the last step shows that the group is closed.
  const [chosen, setChosen] = useState(hasChoice ? undefined : units[0]);
  // Stays true once the identity is proven, and the unit asks for it no more.
  const [verifies, setVerifies] = useState(!!chosen && asksForIdentity(chosen));
  // Kept here and not in the form, which is mounted anew for each unit, so that a change of unit
  // doesn't lose the text.
  const [message, setMessage] = useState('');
  const leave = useLeave();
  const [isSending, run] = useProcessing();
  const cancelling = useCancel({ isSending, onCancel: leave });

  // The group's changes reach the chosen unit too. After its own answer it is joinable no more.
  const unit = units.find(({ teamId }) => teamId === chosen?.teamId) ?? chosen;

  // Two units and an identity check give three names; one unit without a check gives only the
  // last. The first name is also the initial route.
  const path = [
    hasChoice && 'GroupJoinSelectUnit',
    verifies && 'GroupJoinExternalVerification',
    'GroupJoinSubmitRequest',
  ].filter((name): name is StepName => name !== false);
  // Position counted from one, and the total: the check after a choice of unit is [2, 3]. A path
  // of a single step gives undefined, as there is no progress to show.
  const stepsAt = (name: StepName) =>
    path.length > 1 ? ([path.indexOf(name) + 1, path.length] as const) : undefined;

  // The message goes along only where approval is needed. Text written for one unit is left out if
  // the unit finally chosen lets people straight in.
  async function send(through: GroupCollaboratorRecord, agreedToTeamTerms: boolean) {
    const { teamId } = through;
    const isRequest = needsApproval(through);
    await groupServerActions.requestToJoin(group._id, [
      { teamId, agreedToTeamTerms, message: isRequest ? message : undefined },
    ]);
    // Reached only when the server call resolves; if it rejects, the wizard stays open and keeps
    // the message. `leave` comes before `onJoined`, so the caller's code runs after the wizard has
    // been told to close.
    celebrate(isRequest ? 'request' : 'join');
    leave();
    onJoined?.();
  }

  const screenOptions = {
    alwaysShowTitle: true,
    subtitle: group.title,
    rightComponent: () => <CancelAction {...cancelling} />,
  };
  return (
    <Stack.Navigator initialRouteName={path[0]} screenOptions={screenOptions}>
      <Stack.Screen
        name="GroupJoinSelectUnit"
        options={{ title: __('groups.join.select_unit.subtitle') }}
      >
        {({ navigation }) => (
          <SelectUnit
            {...{ group, units }}
            onChoose={(next) => {
              // The lines below read `next`, because `chosen` still has its old value until the
              // next render. Setting `verifies` again also drops the check from the path when the
              // person goes back and picks a unit without one.
              setChosen(next);
              setVerifies(asksForIdentity(next));
              navigation.navigate(
                asksForIdentity(next) ? 'GroupJoinExternalVerification' : 'GroupJoinSubmitRequest',
              );
            }}
          />
        )}
      </Stack.Screen>
      <Stack.Screen
        name="GroupJoinExternalVerification"
        options={{ title: __('groups.join.verification.title') }}
      >
        {({ navigation }) =>
          unit && (
            <VerifyIdentity
              group={group}
              unit={unit}
              steps={stepsAt('GroupJoinExternalVerification')}
              onNext={() => navigation.navigate('GroupJoinSubmitRequest')}
            />
          )
        }
      </Stack.Screen>
      <Stack.Screen name="GroupJoinSubmitRequest" options={{ title: __('form.submit_request') }}>
        {() => (
          <SubmitRequest
            {...{ group, unit, message, setMessage }}
            units={units}
            steps={stepsAt('GroupJoinSubmitRequest')}
            onChangeUnit={setChosen}
            processing={isSending}
            onSubmit={(...given) => void run(() => send(...given), alreadyTold)}
            onClose={leave}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
