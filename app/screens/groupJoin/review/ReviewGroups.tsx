/*
 * Lists the groups under review as rows of pairs whose press handler is set to null, so the cards
 * can be looked at but lead nowhere.
 */
import { StyleSheet } from 'react-native';

import { MainViewStaticDataList } from '@/Interface/MainView';
import { type CardGroupProps, GroupPair, type GroupPairRow, toPairs } from '@/screens/groups';

/** There is no way into a group past the review. */
const StillPair = (row: GroupPairRow) => <GroupPair {...row} onPressGroup={null} />;

/**
 * `total` counts the groups, whereas `data` holds the rows that toPairs makes of them.
 */
export const ReviewGroups = ({ groups }: { groups: CardGroupProps[] }) => (
  <MainViewStaticDataList
    total={groups.length}
    data={toPairs(groups)}
    ItemComponent={StillPair}
    ListHeaderComponent={<></>}
    contentContainerStyle={styles.content}
  />
);

const styles = StyleSheet.create({ content: { paddingTop: 12 } });
