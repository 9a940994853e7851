/*
 * Shows what can be set for one unit within a group. The frame turns the route's ids into the
 * group and the unit, and Menu makes from these a pair of ids, place, which goes to the screens
 * about this collaboration and to the server call. Owners of the group get more: the contact
 * person, the unit's members, the collaboration details and, at the end, the unit's removal. Only
 * the shared profile is changed right here; the other entries navigate.
 */
import type { GroupCollaboratorRecord, GroupRecord, ShortUnit } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { FormItem, FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { displayName } from '@/utils';

import { GroupUnitFrame } from '../frame/GroupUnitFrame';
import { SettingChoice } from '../frame/rows';
import { useInstantSetting } from '../frame/useInstantSetting';

/** What can be set for one unit in a group. Some of it is for the group's owners only. */
export const GroupActionSheetUnit = ({ route }: ScreenProps<'GroupActionSheetUnit'>) => (
  <GroupUnitFrame
    {...route.params}
    heading={({ group, unit }) => ({ title: unit.team.name, subtitle: group.title })}
  >
    {({ group, unit }) => <Menu {...{ group, unit }} />}
  </GroupUnitFrame>
);

// No title is set here because it is the unit's name, which the heading above supplies once the
// unit is there.
GroupActionSheetUnit.navigationOptions = () => ({ alwaysShowTitle: true });

interface MenuProps {
  group: GroupRecord;
  unit: GroupCollaboratorRecord;
}

function Menu({ group, unit }: MenuProps) {
  // Renames teamId to unitId, the name that the routes and updateCollaboratorSettings use.
  // GroupActionSheet opens this screen with the same pair.
  const place = { groupId: group._id, unitId: unit.teamId };
  // The owner's entries stand in two places, near the top and at the end, and both test the
  // viewer's role in the group, not in the unit. Somebody who only manages the unit still gets
  // access, about, welcome post, roles and the shared profile. A new entry for owners needs its
  // own test.
  return (
    <MainViewList>
      <UnitHeading unit={unit.team} />
      {group.isOwner && <OwnersPart unit={unit} place={place} />}
      <FormItemChoice
        label={__('groups.collaborator_settings.access.label')}
        leftComponent={<Icons.Lock />}
        title={__('groups.collaborator_settings.access.title')}
        onPress={() => Navigate.to('GroupActionSheetUnitAccessAndPrivacy', place)}
      />
      <FormItemChoice
        leftComponent={<Icons.Attention variant="Info" />}
        title={__('groups.collaborator_settings.about.title')}
        subtitle={__('groups.collaborator_settings.about.description')}
        onPress={() => Navigate.to('GroupCollaboratorSettingsAbout', place)}
      />
      <FormItemChoice
        leftComponent={<Icons.Post />}
        title={__('system.welcome_post')}
        subtitle={__('groups.welcome_post.description')}
        onPress={() => Navigate.to('GroupCollaboratorSettingsWelcomePost', place)}
      />
      <FormItemChoice
        leftComponent={<Icons.UnitAdmin />}
        title={__('groups.collaborator_settings.admins_and_roles.title')}
        subtitle={__('groups.collaborator_settings.admins_and_roles.description')}
        onPress={() => Navigate.to('GroupCollaboratorSettingsAdminsRoles', place)}
      />
      <SharedProfile unit={unit} place={place} />
      {group.isOwner && (
        <FormItem
          label={__('system.maintenance')}
          description={__('groups.remove_collaborator.footnote')}
        >
          <Button
            variant="Error"
            leftComponent={<Icons.Trash />}
            onPress={() => Navigate.to('GroupCollaboratorDetailsRemoveCollab', place)}
          >
            {__('groups.remove_collaborator.action')}
          </Button>
        </FormItem>
      )}
    </MainViewList>
  );
}

/**
 * Leads to the page of the unit itself and so passes only the unit's id, without the group.
 */
const UnitHeading = ({ unit }: { unit: ShortUnit }) => (
  <TouchablePush onPress={() => void Navigate.to('Unit', { _id: unit._id })} style={styles.heading}>
    <Avatar unit={unit} size={72} />
    <View style={styles.name}>
      <Typography variant="HeaderM" style={styles.words}>
        {unit.name}
      </Typography>
      <Icons.Arrow direction="Right" size={20} />
    </View>
  </TouchablePush>
);

/**
 * Both props have to describe the same unit: SharedProfile reads the present value from unit but
 * saves the new one under the ids in place.
 */
interface PartProps {
  unit: GroupCollaboratorRecord;
  place: { groupId: string; unitId: string };
}

/**
 * A unit may have no contact person. The row then says so and gets neither an onPress nor an
 * arrow, since rightComponent is null. With a contact it shows their name and opens their screen.
 * The members entry takes teamId alone, as it lists the unit's people and not those of the group.
 */
function OwnersPart({ unit: { contact, teamId }, place }: PartProps) {
  return (
    <>
      <FormItemChoice
        label={__('groups.collaborator_details.selected_collaborator.title')}
        leftComponent={<Avatar user={contact} size={32} />}
        {...(contact
          ? {
              title: displayName(contact),
              onPress: () => Navigate.to('GroupCollaboratorDetailsContactPerson', place),
            }
          : {
              title: __('groups.collaborator_details.selected_collaborator.not_selected'),
              rightComponent: null,
            })}
      />
      <FormItemChoice
        leftComponent={<Icons.Users />}
        title={__('system.members')}
        onPress={() => Navigate.to('UnitMembers', { _id: teamId })}
      />
      <FormItemChoice
        label={__('groups.collaborator_settings.collab.label')}
        leftComponent={<Icons.Handshake />}
        title={__('groups.collaborator_settings.collab.title')}
        subtitle={__('groups.collaborator_settings.collab.description')}
        onPress={() => Navigate.to('GroupCollaboratorDetails', place)}
      />
    </>
  );
}

function SharedProfile({ unit, place }: PartProps) {
  // The hook takes the stored value and a function that saves a new one, and returns the value to
  // show with its setter. The save sends the two ids and this one field, so it names no other
  // setting of the unit.
  const [isShared, setShared] = useInstantSetting(
    unit.canRequestAsTeamProfile,
    (canRequestAsTeamProfile) =>
      groupServerActions.updateCollaboratorSettings({ ...place, canRequestAsTeamProfile }),
  );
  // The next value is worked out from the one on display: while the setting shows as on, a tap
  // asks for false.
  return (
    <SettingChoice
      leftComponent={<Icons.SharedProfile />}
      title={__('groups.collaborator_settings.advanced.shared_profile.title')}
      description={__('groups.collaborator_settings.advanced.shared_profile.note')}
      value={isShared}
      onChange={() => setShared(!isShared)}
    />
  );
}

/**
 * The name may shrink, so a long one wraps and leaves room for the arrow beside it.
 */
const styles = StyleSheet.create({
  heading: { alignSelf: 'center', alignItems: 'center', gap: 12, margin: 16, borderRadius: 12 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flexShrink: 1, textAlign: 'center' },
});
