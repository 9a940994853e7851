import { StyleSheet } from 'react-native';

import { MainViewStaticDataList } from '@/Interface/MainView';
import { type CardGroupProps, GroupPair, toPairs } from '@/screens/groups';

export const ReviewGroups = ({ groups }: { groups: CardGroupProps[] }) => (
  <MainViewStaticDataList
    total={groups.length}
    data={toPairs(groups)}
    ItemComponent={GroupPair}
    ListHeaderComponent={<></>}
    contentContainerStyle={styles.content}
  />
);

const styles = StyleSheet.create({ content: { paddingTop: 12 } });
