/*
 * Shows a group's recruitment links as rows of cards, with a header action for making another. The
 * group id comes from the route and goes both to the frame, which is asked to admit groups with
 * canInviteMembers, and to the header action. That action looks the group up for itself, because
 * navigationOptions has just the route to work with. From here on screens are opened by id: the
 * group's for a new link, the link's own for an existing one.
 */
import type { RecruitmentLinkRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { defineList, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Navigate, type ScreenProps } from '@/navigation';
import { GroupFrame, type PairRow, toPairs, useGroup } from '@/screens/groups';
import { invitingUnits } from '@/screens/inviteFlow';

import { CardRecruitment, CardRecruitmentPlaceholder } from './CardRecruitment';

const links = defineList({
  key: 'GroupInvite.Member.SharingLink.List',
  name: 'v2:groups.listInviteLinks',
  params: ({ groupId }: { groupId: string }) => ({ groupId }),
});

type Props = ScreenProps<'GroupInviteMemberRecruitment'>;

/** The links with which anybody can join a group. */
export const GroupInviteMemberRecruitment = ({ route }: Props) => (
  <GroupFrame
    groupId={route.params._id}
    isFor={({ canInviteMembers }) => canInviteMembers}
    heading={() => ({})}
  >
    {({ _id }) => <Links groupId={_id} />}
  </GroupFrame>
);

GroupInviteMemberRecruitment.navigationOptions = ({ route }: Props) => ({
  title: __('groups.invite_member.recruitment.title'),
  alwaysShowTitle: true,
  rightComponent: <AddAction groupId={route.params._id} />,
});

function AddAction({ groupId: _id }: { groupId: string }) {
  const [group] = useGroup(_id);
  // Stays hidden until the group is there, and also when no unit can be invited into, since the
  // create screen refuses to send a link without a unit.
  if (!group || invitingUnits(group).length === 0) return null;
  return (
    <StackHeaderAction
      aria-label={__('groups.invite_member.create_recruitment_link.title')}
      onPress={() => void Navigate.to('GroupInviteMemberRecruitmentCreate', { _id })}
    >
      <Icons.Add />
    </StackHeaderAction>
  );
}

/**
 * The flat list is regrouped into rows by toPairs. Without links the sections are an empty array,
 * so no heading stands over nothing.
 */
function Links({ groupId }: { groupId: string }) {
  const list = useDataFetch(links, { groupId });
  const title = __('groups.invite_member.recruitment_list.title');
  return (
    <MainViewStaticDataList
      list={list}
      sections={list.data.length > 0 ? [{ key: 'links', title, data: toPairs(list.data) }] : []}
      ItemComponent={LinkPair}
      ItemPlaceholderComponent={LinkPairPlaceholder}
      pageSize={3}
      emptyState={{
        title: __('groups.invite_member.recruitment_list.empty_state.title'),
        body: __('groups.invite_member.recruitment_list.empty_state.body'),
      }}
    />
  );
}

const LinkPair = ({ pair }: RowProps<PairRow<RecruitmentLinkRecord>>) => (
  <View style={styles.row}>
    {pair.map((link) => (
      <CardRecruitment
        key={link._id}
        link={link}
        onPress={() => void Navigate.to('GroupInviteMemberRecruitmentLink', { _id: link._id })}
      />
    ))}
  </View>
);

/**
 * Uses the same row style as LinkPair and two cards, so that loading rows take the shape of a full
 * pair.
 */
const LinkPairPlaceholder = () => (
  <View style={styles.row}>
    <CardRecruitmentPlaceholder />
    <CardRecruitmentPlaceholder />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingHorizontal: 16, paddingVertical: 12 },
});
