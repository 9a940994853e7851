import type { GroupMemberRecord, GroupRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { defineList, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { TalkBubble } from '@/Interface/Bubbles';
import { FormItem, FormItemSwitch } from '@/Interface/Form';
import { Illustration } from '@/Interface/Illustrations';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { displayName } from '@/utils';

import { GroupFrame } from '../frame/GroupFrame';
import { useHeldChoice } from '../frame/useHeldChoice';

const adminList = defineList({
  key: 'GroupMembers.List.Admins',
  name: 'v2:groups.listAdmins',
  params: ({ groupId }: { groupId: string }) => ({ groupId }),
});

/** Whom people can ask about the group: one of those who run it. */
export const GroupSettingsContactPerson = ({
  route,
}: ScreenProps<'GroupSettingsContactPerson'>) => (
  <GroupFrame groupId={route.params._id}>{(group) => <Admins group={group} />}</GroupFrame>
);

GroupSettingsContactPerson.navigationOptions = () => ({
  title: __('groups.collaborator_settings.admins_and_roles.contact_label'),
  alwaysShowTitle: true,
});

function Admins({ group: { _id: groupId, contact } }: { group: GroupRecord }) {
  const admins = useDataFetch(adminList, { groupId });
  const [chosen, choose] = useHeldChoice(contact?._id ?? null, (userId) =>
    groupServerActions.update(groupId, { contact: userId }),
  );

  return (
    <MainViewStaticDataList
      list={admins}
      data={admins.data.map((admin) => ({ ...admin, isChosen: admin._id === chosen }))}
      ItemComponent={Admin}
      ItemPlaceholderComponent={AdminPlaceholder}
      onPress={({ _id, isChosen }) => choose(isChosen ? null : _id)}
      ListHeaderComponent={
        <FormItem
          label={__('groups.settings.contact_person.title')}
          description={
            admins.total === 0 ? undefined : __('groups.settings.contact_person.description')
          }
        />
      }
      emptyState={<NoAdmins />}
    />
  );
}

const Admin = ({
  isChosen,
  onPress,
  ...admin
}: RowProps<GroupMemberRecord & { isChosen: boolean }>) => (
  <FormItemSwitch
    variant="RadioCheck"
    margin="Small"
    presentation={isChosen ? 'Active' : 'Default'}
    leftComponent={<Avatar user={admin} size={32} />}
    value={isChosen}
    onChange={onPress}
  >
    <Typography variant="Labels">{displayName(admin)}</Typography>
  </FormItemSwitch>
);

const AdminPlaceholder = () => (
  <FormItem margin="Small">
    <PlaceholderContainer>
      <Placeholder style={styles.bar} />
    </PlaceholderContainer>
  </FormItem>
);

const NoAdmins = () => (
  <View style={styles.empty}>
    <TalkBubble>
      <Typography>{__('groups.add_collaborator.members.empty')}</Typography>
    </TalkBubble>
    <Illustration.Cat width={180} height={133} />
  </View>
);

const styles = StyleSheet.create({
  bar: { height: 40, borderRadius: 12 },
  empty: { alignItems: 'center', gap: 16, marginHorizontal: 32 },
});
