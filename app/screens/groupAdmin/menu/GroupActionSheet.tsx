/*
 * Builds the menu of a group and fits it to the viewer. The frame provides the group and lets
 * members in, then Menu picks the entries by the viewer's role and by the units whose settings
 * they may update. Newcomers adds the entries for requests and invitations. Everything here leads
 * to another screen except leaving, which calls the server and on success takes the menu and the
 * page under it away.
 */
import type { GroupRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { alreadyTold } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Badge } from '@/Interface/Badge';
import { Button } from '@/Interface/Button';
import { FormItem, FormItemChoice, FormItemLink } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { GroupFrame, groupServerActions, useGroupBadge } from '@/screens/groups';

import { describeUnit } from '../frame/describeUnit';

/** The menu of those who run a group. */
export const GroupActionSheet = ({ route, navigation }: ScreenProps<'GroupActionSheet'>) => (
  <GroupFrame groupId={route.params._id} isFor={({ isMember }) => isMember}>
    {(group) => (
      // Under the menu lies the group's page, which has nothing to show to those who have left.
      <Menu group={group} onLeave={() => void Navigate.pop(2, navigation)} />
    )}
  </GroupFrame>
);

// Being a function, this translates the title when the options are asked for and not when the
// module loads.
GroupActionSheet.navigationOptions = () => ({
  title: __('groups.action_sheet.title'),
  alwaysShowTitle: true,
});

function Menu({ group, onLeave }: { group: GroupRecord; onLeave: () => void }) {
  const { _id, isOwner, isAdmin, sharedWithTeams } = group;
  // Goes by the flag on each unit, not by the viewer's role. Newcomers depends on it too: an owner
  // or admin with no such unit gets no entries for requests and invitations in this menu.
  const managed = sharedWithTeams.filter(({ canUpdateSettings }) => canUpdateSettings);
  // This heading appears at most once. With three managed units it stands above the first, where
  // index is 0. With none it moves to the button for adding units, which only owners have, so
  // nobody else sees it then.
  const unitsLabel = isOwner
    ? __('groups.action_sheet.sections.unit_settings_collabs')
    : __('groups.action_sheet.sections.unit_settings');

  // onLeave runs only after a truthy result, because popping the screens any earlier would move
  // somebody away from a group they are still in. An error also skips it and goes on to
  // alreadyTold at the call below.
  async function leave() {
    if (await groupServerActions.leave(group)) onLeave();
  }

  // An admin who is not an owner and manages one unit sees the members, both entries of Newcomers,
  // that unit without a subtitle, and the way out. An owner also gets the group's settings, a
  // subtitle for each unit and the button for adding more. A plain member who manages no unit is
  // left with leaving.
  return (
    <MainViewList>
      {isOwner && (
        <FormItemChoice
          label={__('groups.action_sheet.sections.group')}
          leftComponent={<Icons.Settings />}
          title={__('groups.settings.title')}
          onPress={() => Navigate.to('GroupSettings', { _id })}
        />
      )}
      {(isOwner || isAdmin) && (
        <FormItemChoice
          label={__('system.membership')}
          leftComponent={<Icons.Users />}
          title={__('system.members')}
          subtitle={__('groups.members.description')}
          onPress={() => Navigate.to('GroupMembers', { _id })}
        />
      )}
      {(isOwner || isAdmin) && managed.length > 0 && <Newcomers groupId={_id} />}
      {managed.map((unit, index) => (
        <FormItemChoice
          key={unit.teamId}
          label={index === 0 && unitsLabel}
          leftComponent={<Avatar unit={unit.team} size={32} />}
          title={unit.team.name}
          subtitle={isOwner ? describeUnit(unit) : undefined}
          onPress={() => Navigate.to('GroupActionSheetUnit', { groupId: _id, unitId: unit.teamId })}
        />
      ))}
      {isOwner && (
        <FormItem margin="Small" label={managed.length === 0 && unitsLabel}>
          <Button
            variant="Quaternary"
            size={managed.length > 0 ? 'Small' : 'Medium'}
            leftComponent={<Icons.Add />}
            onPress={() => Navigate.to('GroupAddCollaborator', { _id })}
            style={managed.length > 0 && styles.atTheEdge}
          >
            {__('system.add_collaborating_units')}
          </Button>
        </FormItem>
      )}
      <FormItemLink
        margin="Large"
        leftComponent={<Icons.Exit color="Error" />}
        rightComponent={null}
        onPress={() => void leave().catch(alreadyTold)}
      >
        <Typography variant="Labels" color="Error">
          {__('system.leave_group')}
        </Typography>
      </FormItemLink>
    </MainViewList>
  );
}

/** Who asks to come in, and how to bring others. */
function Newcomers({ groupId: _id }: { groupId: string }) {
  // One count drives the whole row: at 0 it ends in an arrow and has no subtitle, at 3 it has a
  // badge with 3 and a subtitle that mentions the number.
  const count = useGroupBadge(_id);
  return (
    <>
      <FormItemChoice
        leftComponent={<Icons.User variant="Request" />}
        rightComponent={count > 0 ? <Badge value={count} borderColor="transparent" /> : 'Arrow'}
        title={__('groups.membership_request.title')}
        subtitle={count > 0 ? __('groups.membership_request.description', { count }) : undefined}
        onPress={() => Navigate.to('GroupMembershipRequests', { _id })}
      />
      <FormItemChoice
        leftComponent={<Icons.Megaphone />}
        title={__('groups.recruitment.title')}
        subtitle={__('groups.invite_member.description')}
        onPress={() => Navigate.to('GroupInviteMember', { _id })}
      />
    </>
  );
}

const styles = StyleSheet.create({ atTheEdge: { alignSelf: 'flex-end' } });
