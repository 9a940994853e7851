/*
 * Holds two illustrated messages for the groups tab. `GroupSections` shows `NoGroups` as its empty
 * state and `DiscoverOthers` below the sections once there are groups.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { Typography } from '@/Interface/Typography';

export function NoGroups() {
  return (
    <View style={styles.empty}>
      <Illustration.HandStand width={140} height={240} />
      <TalkBubble direction="Up">
        <Typography>{__('groups.empty_state.body')}</Typography>
      </TalkBubble>
    </View>
  );
}

/**
 * What the button does is up to the caller; `GroupSections` scrolls to the top and opens the
 * search on its Discover tab.
 */
export function DiscoverOthers({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles.discover}>
      <View style={styles.greeting}>
        <Illustration.Cheering width={96} height={120} />
        <TalkBubble direction="Left" style={styles.words}>
          <Typography>{__('groups.discover_groups.body')}</Typography>
        </TalkBubble>
      </View>
      <Button
        variant="Primary"
        size="Large"
        rightComponent={<Icons.Arrow direction="Right" />}
        onPress={onPress}
      >
        {__('groups.discover_groups.action')}
      </Button>
    </View>
  );
}

/**
 * `words` takes the width left beside the picture: on a screen 375 wide that is 375 - 32 - 96 - 16
 * = 231. `flexGrow` lets the empty state fill spare height, so that its content can stand in the
 * middle.
 */
const styles = StyleSheet.create({
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  discover: { gap: 16, marginTop: 32, paddingHorizontal: 16, paddingBottom: 24 },
  greeting: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1 },
});
