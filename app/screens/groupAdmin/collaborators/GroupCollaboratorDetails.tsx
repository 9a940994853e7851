/*
 * Lets the owners of a group decide what one unit may do in it. The frame supplies the group and
 * the unit, and the inner component keeps one instant setting per permission and shows only the
 * rows whose feature is switched on in the group. The two request permissions ask for confirmation
 * before they change, while those for events and posts are passed on directly.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';

import { __ } from '@/i18n';
import { MainViewList } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { GroupUnitFrame } from '../frame/GroupUnitFrame';
import { useInstantSetting } from '../frame/useInstantSetting';
import { confirmForUnit, Creators, MayCreate, MaySolve } from './permissions';
import { RequestDelay } from './RequestDelay';
import { Verification } from './Verification';

/** What the people of a unit may do in the group. Each choice is stored at once. */
export const GroupCollaboratorDetails = ({ route }: ScreenProps<'GroupCollaboratorDetails'>) => (
  <GroupUnitFrame {...route.params} ownersOnly heading={({ group }) => ({ subtitle: group.title })}>
    {(place) => <Permissions {...place} />}
  </GroupUnitFrame>
);

GroupCollaboratorDetails.navigationOptions = () => ({
  title: __('groups.collaborator_settings.collab.title'),
  alwaysShowTitle: true,
});

interface PermissionsProps {
  group: GroupRecord;
  unit: GroupCollaboratorRecord;
}

/**
 * Each name serves both as the field read from the unit and as the key sent to the server, so the
 * two have to be spelled alike.
 */
type Permission = 'canRequest' | 'canContribute' | 'canCreateEvents' | 'canCreateNotices';

function Permissions({ group, unit }: PermissionsProps) {
  // A hook in spite of being defined inside the component, so it has to be called in the same
  // order on every render. The computed key makes each update carry a single permission: changing
  // canRequest sends { groupId, unitId, canRequest: value } and leaves the other three out.
  const usePermission = (name: Permission) =>
    useInstantSetting(unit[name], (value) =>
      groupServerActions.updateCollaborator({
        groupId: group._id,
        unitId: unit.teamId,
        [name]: value,
      }),
    );
  // All four are called even when a feature is off; moving one into its condition below would
  // break the order of hooks.
  const [canRequest, setCanRequest] = usePermission('canRequest');
  const [canContribute, setCanContribute] = usePermission('canContribute');
  const [canCreateEvents, setCanCreateEvents] = usePermission('canCreateEvents');
  const [canCreateNotices, setCanCreateNotices] = usePermission('canCreateNotices');

  // Makes a handler that runs the change only after a yes. The handler ignores what the row passes
  // to it: the new value is the opposite of the one at the render in which the handler was made.
  const confirmed = (change: () => void) => async () =>
    (await confirmForUnit(__('system.yes'))) && change();

  return (
    <MainViewList>
      <Verification {...{ group, unit }} />
      {group.featureRequestsEnabled && (
        <>
          <MayCreate
            label={
              group.permissionsLabel ||
              __('groups.collaborator_details.task_sharing_and_requests.title')
            }
            value={canRequest}
            onChange={confirmed(() => setCanRequest(!canRequest))}
          />
          <MaySolve
            value={canContribute}
            onChange={confirmed(() => setCanContribute(!canContribute))}
          />
          <RequestDelay groupId={group._id} unit={unit} />
        </>
      )}
      {group.featureEventsEnabled && (
        <Creators kind="events" value={canCreateEvents} onChange={setCanCreateEvents} />
      )}
      {group.featureNoticesEnabled && (
        <Creators kind="posts" value={canCreateNotices} onChange={setCanCreateNotices} />
      )}
    </MainViewList>
  );
}
