/*
 * Lists the admins of a unit who are in the group, marks the contact person among them and leads
 * to changing one or adding more. GroupUnitFrame supplies the group and the unit, and Admins joins
 * their ids into one place object. That object fetches the list, goes to the drawer that a tap on
 * a row opens, and serves as the params of the screen for adding admins.
 */
import type { GroupCollaboratorRecord, GroupMemberRecord } from '@protocol';

import { useDataFetch } from '@/api';
import { __, __markup } from '@/i18n';
import { ListItemAdd, ListItemPlaceholder, ListUserItem } from '@/Interface/ListItem';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Drawer } from '@/Interface/Overlays';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';

import { GroupUnitFrame } from '../frame/GroupUnitFrame';
import { SettingTip } from '../frame/rows';
import { AdminDrawer } from './AdminDrawer';
import { groupUnitAdminList } from './data';

/** Those who act for a unit in the group. */
export const GroupCollaboratorSettingsAdminsRoles = ({
  route,
}: ScreenProps<'GroupCollaboratorSettingsAdminsRoles'>) => (
  <GroupUnitFrame {...route.params}>
    {({ group, unit }) => <Admins groupId={group._id} unit={unit} />}
  </GroupUnitFrame>
);

GroupCollaboratorSettingsAdminsRoles.navigationOptions = () => ({
  title: __('groups.collaborator_settings.admins_and_roles.title'),
  alwaysShowTitle: true,
});

interface AdminsProps {
  groupId: string;
  unit: GroupCollaboratorRecord;
}

function Admins({ groupId, unit: { teamId: unitId, contact } }: AdminsProps) {
  // Its field names are shared by the list's fetch, the AdminDrawer prop and the route params, so
  // renaming one here touches all three.
  const place = { groupId, unitId };
  // A total below 0 means that the number is not known yet. The footer stays away for that time,
  // while a total of 0 already gets it.
  const admins = useDataFetch(groupUnitAdminList, place);

  // Each row is the admin's record plus isContact, worked out on render, so a change of contact
  // moves the mark without changing the list. With no contact the comparison is against undefined
  // and marks nobody. onPress takes isContact off again, so the drawer gets it apart from the
  // admin.
  return (
    <MainViewStaticDataList
      list={admins}
      data={admins.data.map((admin) => ({ ...admin, isContact: admin._id === contact?._id }))}
      ItemComponent={Admin}
      ItemPlaceholderComponent={Placeholder}
      onPress={({ isContact, ...admin }) =>
        Drawer.open(<AdminDrawer {...{ admin, isContact, place }} />)
      }
      ListHeaderComponent={
        <SettingTip>
          <TypographyMarkup tags={{ main: { variant: 'Description' } }}>
            {__markup('groups.collaborator_settings.admins_and_roles.tip.body')}
          </TypographyMarkup>
        </SettingTip>
      }
      // Also under an empty list: a unit without admins in the group needs some.
      ListFooterComponent={
        admins.total < 0 ? undefined : (
          <ListItemAdd
            onPress={() => void Navigate.to('GroupCollaboratorSettingsAdminsRolesAddMore', place)}
          >
            {__('groups.collaborator_settings.admins_and_roles.add_more.label')}
          </ListItemAdd>
        )
      }
    />
  );
}

/**
 * Takes isContact and onPress out first; what is left of the props is the admin and is passed on
 * as the user.
 */
const Admin = ({
  isContact,
  onPress,
  ...admin
}: RowProps<GroupMemberRecord & { isContact: boolean }>) => {
  // Is false for everybody but the contact, which makes the text below render nothing. The
  // accessibility label needs undefined instead of false, hence the `||` there.
  const role = isContact && __('groups.collaborator_settings.admins_and_roles.contact_label');
  return (
    <ListUserItem
      variant="Table"
      user={admin}
      extendAccessibilityLabel={role || undefined}
      onPress={onPress}
    >
      {role && (
        <Typography variant="Description" color="SecondaryGrey">
          {role}
        </Typography>
      )}
    </ListUserItem>
  );
};

const Placeholder = () => <ListItemPlaceholder variant="Table" />;
