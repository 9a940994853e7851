/*
 * Lists the units that share a group, each row leading to the unit's details, and offers ways to
 * add another. When the route carries newCollab, the row of that unit turns dark and Celebration
 * lets confetti fall. The list gets its group from GroupFrame, whereas the header button, which is
 * rendered outside that frame, reads it through useGroup.
 */
import type { GroupCollaboratorRecord } from '@protocol';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { MainView, MainViewList, MainViewListItem } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { GroupFrame, useGroup } from '@/screens/groups';

import { describeUnit } from '../frame/describeUnit';

/**
 * Adds the param to the shared DeclaredRoutes interface by declaration merging, so it is typed
 * right beside the screen that reads it.
 */
declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    /** `newCollab` is the unit that has just been added. */
    GroupCollaborators: { newCollab?: string };
  }
}

/** The units that work together in a group. */
export function GroupCollaborators({ route }: ScreenProps<'GroupCollaborators'>) {
  // On a plain visit newCollab is undefined, so it equals no teamId and every row keeps its
  // default look.
  const { _id, newCollab } = route.params;
  return (
    <MainView>
      <GroupFrame groupId={_id}>
        {(group) => (
          <MainViewList>
            {group.sharedWithGroups.map((unit, index, all) => (
              <Collaborator
                key={unit.teamId}
                unit={unit}
                isNew={unit.teamId === newCollab}
                isLast={index === all.length - 1}
                onPress={() =>
                  void Navigate.to('GroupCollaboratorDetails', {
                    groupId: _id,
                    unitId: unit.teamId,
                  })
                }
              />
            ))}
            <Button
              variant="Primary"
              leftComponent={<Icons.Add />}
              onPress={() => void Navigate.to('GroupAddCollaborator', { _id })}
              style={styles.add}
            >
              {__('system.add_collaborating_units')}
            </Button>
          </MainViewList>
        )}
      </GroupFrame>
      <Celebration occasion={newCollab} />
    </MainView>
  );
}

GroupCollaborators.navigationOptions = ({ route }: ScreenProps<'GroupCollaborators'>) => ({
  title: __('system.collaborating_units'),
  alwaysShowTitle: true,
  // Renders a component because the button needs a hook to read the group, and hooks cannot be
  // called in navigationOptions itself.
  rightComponent: () => <AddAction groupId={route.params._id} />,
});

function AddAction({ groupId: _id }: { groupId: string }) {
  const [group] = useGroup(_id);
  // Covers two cases at once: a group that is not there yet and a group that the user does not
  // own.
  if (!group?.isOwner) return null;
  return (
    <StackHeaderAction
      aria-label={__('system.add_collaborating_units')}
      onPress={() => void Navigate.to('GroupAddCollaborator', { _id })}
    >
      <Icons.Add />
    </StackHeaderAction>
  );
}

interface CollaboratorProps {
  unit: GroupCollaboratorRecord;
  isNew: boolean;
  /**
   * Leaves out the border under the last row.
   */
  isLast: boolean;
  onPress: () => void;
}

const Collaborator = ({ unit, isNew, isLast, onPress }: CollaboratorProps) => (
  <MainViewListItem
    variant={isNew ? 'Dark' : 'Default'}
    borderBottom={!isLast}
    leftComponent={<Avatar unit={unit.team} size={40} />}
    onPress={onPress}
  >
    <Typography variant="Labels">{unit.team.name}</Typography>
    <Typography variant="Description" color="SecondaryGrey">
      {describeUnit(unit)}
    </Typography>
  </MainViewListItem>
);

/**
 * In milliseconds, the delay handed to setTimeout below.
 */
const TRANSITION = 300;

/** Confetti, once the screen stands still. */
function Celebration({ occasion }: { occasion?: string }) {
  // Stays undefined until the timer fires, so the first render draws nothing. Later it keeps the
  // earlier unit until the timer for a new one has run out.
  const [celebrated, setCelebrated] = useState<string>();
  // The cleanup stops a timer that is still waiting when the occasion changes or the screen goes
  // away, so an outdated id is not set late. Without an occasion the timer merely sets undefined
  // again, which shows nothing.
  useEffect(() => {
    const timer = setTimeout(() => setCelebrated(occasion), TRANSITION);
    return () => clearTimeout(timer);
  }, [occasion]);
  // The key mounts the confetti afresh for a different unit; without it the same instance would
  // stay on.
  return celebrated && <Illustration.Confetti key={celebrated} />;
}

const styles = StyleSheet.create({ add: { margin: 16 } });
