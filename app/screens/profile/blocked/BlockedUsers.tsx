/*
 * Lists the people the user has blocked and offers to unblock one on a press. The rows come from a
 * fetch, pass through mapFirstLast on their way to the list, and are drawn by the item component
 * or its placeholder. A press opens a bottom sheet, and the unblocking starts from the choice made
 * there.
 */
import { View } from 'react-native';

import { alreadyTold, type ListRow, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { MainViewListItem, MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { BottomSheet } from '@/Interface/Overlays';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { blockedUsers, unblockUser } from '@/screens/members';
import { displayName, mapFirstLast } from '@/utils';

/**
 * A row as the server's method returns it, plus the flag that tells the item whether to leave out
 * its bottom border.
 */
type BlockedUser = ListRow<'v2:users.listBlocked'> & { last?: boolean };

/**
 * The callback gets the index of the chosen option, so the order of the options matters: 0
 * unblocks, 1 cancels.
 */
function offerToUnblock(person: BlockedUser) {
  BottomSheet.showBottomSheetWithOptions(
    {
      title: displayName(person),
      options: [__('settings.blocked_users.unblock'), __('system.cancel')],
      cancelButtonIndex: 1,
    },
    (choice) => {
      // The catch ends the chain here, so a failed unblocking doesn't surface as an unhandled
      // rejection.
      if (choice === 0) unblockUser(person._id).catch(alreadyTold);
    },
  );
}

export function BlockedUsers() {
  const list = useDataFetch(blockedUsers);
  return (
    <MainViewStaticDataList<BlockedUser>
      list={list}
      data={mapFirstLast(list.data)}
      ItemComponent={BlockedUsersItem}
      ItemPlaceholderComponent={BlockedUsersItemPlaceholder}
      onPress={offerToUnblock}
      emptyState={{
        title: __('settings.blocked_users.empty_title'),
        body: __('settings.blocked_users.empty_body'),
      }}
    />
  );
}

BlockedUsers.navigationOptions = () => ({
  title: __('system.blocked_users'),
  alwaysShowTitle: true,
});

/**
 * What is left after taking out onPress and last is the person, which goes whole to displayName
 * and Avatar.
 */
function BlockedUsersItem({ onPress, last, ...person }: RowProps<BlockedUser>) {
  const name = displayName(person);
  return (
    <MainViewListItem
      accessibilityLabel={name}
      leftComponent={<Avatar user={person} size={40} />}
      borderBottom={!last}
      onPress={onPress}
    >
      <Typography variant="Labels">{name}</Typography>
    </MainViewListItem>
  );
}

function BlockedUsersItemPlaceholder() {
  const styles = useStyles(themed);
  return (
    <PlaceholderContainer dark>
      <View style={styles.row}>
        <Placeholder style={styles.face} />
        <Placeholder style={styles.name} />
      </View>
    </PlaceholderContainer>
  );
}

/**
 * The face has the avatar's size of 40, so the text doesn't shift sideways when the real row takes
 * over.
 */
const themed = createStyles(({ theme }) => ({
  row: {
    flexDirection: 'row',
    gap: 16,
    paddingVertical: 12,
    paddingHorizontal: 24,
    borderBottomWidth: 1,
    borderColor: theme.main.borderColor,
  },
  face: { width: 40, height: 40, borderRadius: 20 },
  name: { flexShrink: 1, width: '80%', height: 40 },
}));
