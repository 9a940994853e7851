/*
 * Puts one search field over two lists, the person's own groups and those to discover, with a
 * segmented control to switch between them. The words live in the groupsDiscover slice and the
 * chosen list in local state, so switching keeps the search. useOpening supplies the open state,
 * the ref for the field and the close function that the back button calls. The discover list
 * carries a row that leads to the choice of place.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { __ } from '@/i18n';
import { InputSearch, SegmentedControl } from '@/Interface/Controls';
import { ConnectionBar, RootStackHeader, StackHeaderBackButton } from '@/Interface/Header';
import { KeyboardAvoidingContainer, MainViewTab, Opening, useOpening } from '@/Interface/MainView';
import { createStyles, useStyles } from '@/Interface/Theme';
import type { ScreenProps } from '@/navigation';

import { GroupsSearchTrigger } from '../GroupsSearchTrigger';
import { RootHeader } from '../root/RootHeader';
import { groupsDiscover } from '../slices';
import { MyGroups } from './MyGroups';
import { OtherGroups } from './OtherGroups';
import { PlaceRow } from './PlaceRow';

/** One search over the person's own groups and over those that they could join. */
export function GroupsSearch({ route }: ScreenProps<'GroupsSearch'>) {
  // The route may come without parameters; the empty object then leaves all three undefined, which
  // opens on the person's own groups.
  const { tab, noGroups, newUser } = route.params ?? {};
  const styles = useStyles(themed);
  // The tab parameter only sets the start. After that the segmented control decides, or MyGroups
  // through onDiscover.
  const [isDiscovering, setDiscovering] = useState(tab === 'Discover');
  const { isOpen, close, field } = useOpening();
  // Read from the slice and not kept here, because the lists below clear the same text from their
  // empty states.
  const value = groupsDiscover.useSelector(({ searchGroupsValue }) => searchGroupsValue);
  const { setDiscoverSearchGroupsValue: search } = groupsDiscover.useActions();

  // Segment 0 is the person's own groups and segment 1 the others, an order which selectedIndex,
  // disabled and onChange all rely on. The noGroups parameter only disables segment 0; which list
  // comes first is still up to tab.
  return (
    <Opening
      isOpen={isOpen}
      distance={64}
      picture={
        <>
          {newUser ? <RootStackHeader title={__('system.welcome_to_tuvo')} /> : <RootHeader />}
          <GroupsSearchTrigger />
        </>
      }
    >
      <View style={styles.header}>
        <View style={styles.bar}>
          <StackHeaderBackButton variant="Large" onPress={close} />
          <InputSearch
            ref={field}
            placeholder={__('system.search_groups')}
            value={value}
            onChangeText={search}
            showClear={!!value}
            onClear={() => search('')}
            style={styles.field}
          />
        </View>
        <SegmentedControl
          values={[__('groups.general.my_groups'), __('groups.general.discover_other')]}
          selectedIndex={isDiscovering ? 1 : 0}
          disabled={noGroups ? [0] : undefined}
          onChange={(index) => setDiscovering(index === 1)}
        />
      </View>
      <ConnectionBar />
      <KeyboardAvoidingContainer automaticOffset style={styles.pages}>
        <MainViewTab active={!isDiscovering}>
          <MyGroups onDiscover={() => setDiscovering(true)} />
        </MainViewTab>
        <MainViewTab active={isDiscovering}>
          <OtherGroups header={<PlaceRow />} />
        </MainViewTab>
      </KeyboardAvoidingContainer>
    </Opening>
  );
}

// The screen draws its own header, so the navigator's is switched off.
GroupsSearch.navigationOptions = { headerShown: false, animation: 'fade' } as const;

/**
 * With no navigator header above, the top inset has to be added here, or the field would slide
 * under the status bar.
 */
const themed = createStyles(({ theme, insets }) => ({
  header: {
    zIndex: 10,
    gap: 12,
    paddingTop: insets.top + 6,
    paddingBottom: 12,
    paddingHorizontal: 16,
    backgroundColor: theme.main.backgroundColor,
  },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1 },
  pages: { flex: 1 },
}));
