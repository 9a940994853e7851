/*
 * Shows the active narrowing of a request list as chips that can be pressed away. It has two
 * independent sources: the filter, which useRequestFilter holds for the given lists, and the
 * series, which comes from the route's params. Each chip clears its own source and leaves the
 * other in place, and the bar disappears once both are clear.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useRouteParams } from '@/hooks';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { ActivitySpinner } from '@/Interface/Loading';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';
import type { RouteParams } from '@/navigation';

import { DEFAULT_FILTER, type FilteredLists, useRequestFilter } from '../slices';
import { nameFilter } from './nameFilter';

interface FilterBarProps {
  lists: FilteredLists;
  style?: StyleProp<ViewStyle>;
}

/** What narrows the lists of the screen. A press on one takes it away. */
export function FilterBar({ lists, style }: FilterBarProps) {
  const navigation = useNavigation<{ setParams(params: RouteParams<'RequestsAgenda'>): void }>();
  // The id is what narrows to a series, and the title only names it. While the id is there without
  // a title, a spinner takes the place of the chip, so the series cannot be removed from the bar
  // until its title is known.
  const { repeatId, repeatTitle } = useRouteParams<'RequestsAgenda'>();
  const [filter, setFilter] = useRequestFilter(lists);
  // A title left in the params without an id does not keep the bar open.
  if (filter === DEFAULT_FILTER && !repeatId) return null;

  return (
    <Fade appear shown duration={100} hiddenScale={0.8} style={style}>
      <Surface variant="ActionBlueTint" style={styles.bar}>
        <Icons.Filter size={16} color="ActionBlue" />
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.chips}
        >
          {filter !== DEFAULT_FILTER && (
            <Chip onPress={() => setFilter(DEFAULT_FILTER)}>{nameFilter(filter)}</Chip>
          )}
          {!!repeatId && !!repeatTitle && (
            <Chip onPress={() => navigation.setParams({ repeatId: undefined })}>{repeatTitle}</Chip>
          )}
          {!!repeatId && !repeatTitle && (
            <View style={styles.waiting}>
              <ActivitySpinner size="small" />
            </View>
          )}
        </ScrollView>
      </Surface>
    </Fade>
  );
}

/**
 * The whole chip is the press target; the closing icon is only a sign and has no handler of its
 * own.
 */
function Chip({ children, onPress }: { children: string; onPress: () => void }) {
  return (
    <TouchablePush onPress={onPress} style={styles.chip}>
      <Label size="Small" variant="ActionBlue" rightComponent={<Icons.Close />}>
        {children}
      </Label>
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12, paddingVertical: 6 },
  chips: { gap: 6, paddingRight: 12 },
  chip: { borderRadius: 12 },
  waiting: { height: 24, justifyContent: 'center' },
});
