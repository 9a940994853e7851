/*
 * Shows two search fields over two pages, one of groups and one of places. The texts, the chosen
 * place and the active page all live in the groupsDiscover slice, so the fields, the pages and
 * other screens work on the same search. Focusing a field brings up its page, and choosing a place
 * leads back to the groups.
 */
import { Keyboard, View } from 'react-native';

import { useMount } from '@/hooks';
import { __ } from '@/i18n';
import { InputSearch } from '@/Interface/Controls';
import type { HeaderOptions } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { MainView, MainViewTab } from '@/Interface/MainView';
import { createStyles, useStyles } from '@/Interface/Theme';

import { groupsDiscover } from '../slices';
import { OtherGroups } from './OtherGroups';
import { PlaceChoices } from './PlaceChoices';

/** Finds groups by name and by place. Each field brings up the page that it narrows. */
export function GroupsDiscover() {
  const styles = useStyles(themed);
  const { activeTab, searchGroupsValue, searchLocationsValue, locationData } =
    groupsDiscover.useSelector();
  // These write to the shared slice, so what is set here outlives the screen; hence the reset of
  // the name on mount.
  const actions = groupsDiscover.useActions();
  // The place stays from visit to visit, and the name does not.
  useMount(() => void actions.setDiscoverSearchGroupsValue(''));

  // Drops the chosen place itself, not just the words in the field, and leaves the list of places
  // up so that another can be picked.
  function clearPlace() {
    actions.setDiscoverySearchLocationData(null);
    actions.setDiscoveryActiveTab('Locations');
    Keyboard.dismiss();
  }

  // The field names the chosen place; only other words are a search for one.
  const isNamed = searchLocationsValue === locationData?.description;

  // With "Lyon, France" chosen and standing in the field, PlaceChoices gets an empty search and
  // doesn't look up the place again. Once the text is edited to "Lyon, Fr", it no longer equals
  // the description and is passed on as a search.
  return (
    <MainView>
      <View style={styles.fields}>
        <InputSearch
          placeholder={__('system.search_groups')}
          value={searchGroupsValue}
          onFocus={() => actions.setDiscoveryActiveTab('Groups')}
          onChangeText={actions.setDiscoverSearchGroupsValue}
          showClear={!!searchGroupsValue}
          onClear={() => actions.setDiscoverSearchGroupsValue('')}
        />
        <InputSearch
          icon={<Icons.MapPin />}
          placeholder={__('system.select_location')}
          value={searchLocationsValue}
          onFocus={() => actions.setDiscoveryActiveTab('Locations')}
          onChangeText={actions.setDiscoverSearchLocationsValue}
          showClear={!!searchLocationsValue}
          onClear={clearPlace}
        />
      </View>
      <View style={styles.pages}>
        <MainViewTab active={activeTab === 'Groups'}>
          <OtherGroups />
        </MainViewTab>
        <MainViewTab active={activeTab === 'Locations'}>
          <PlaceChoices
            search={isNamed ? '' : searchLocationsValue}
            onChoose={(place) => {
              // The place may be null, for everywhere, and is stored just the same. Either way the
              // groups come up next, with the keyboard out of their way.
              Keyboard.dismiss();
              actions.setDiscoverySearchLocationData(place);
              actions.setDiscoveryActiveTab('Groups');
            }}
          />
        </MainViewTab>
      </View>
    </MainView>
  );
}

// A function, so the title is translated when the options are asked for and not when the module
// loads.
GroupsDiscover.navigationOptions = (): HeaderOptions => ({
  title: __('groups.discover_groups.title'),
  variant: 'LargeTall',
  alwaysShowTitle: true,
});

const themed = createStyles(({ theme: { main } }) => ({
  fields: {
    gap: 8,
    paddingHorizontal: 16,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderColor: main.lightBorderColor,
  },
  pages: { flex: 1 },
}));
