/*
 * Shows the choice of place as a modal of its own, with a search field in its header. A choice
 * goes into the groupsDiscover slice, where the screens that search for groups read it, and the
 * modal then leaves; closing it by the button changes nothing.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { MainView, MainViewListSearch } from '@/Interface/MainView';
import { useLeave } from '@/navigation';

import { groupsDiscover } from '../slices';
import { PlaceChoices } from './PlaceChoices';

/** Where the search for groups is to look. */
export function GroupsSearchLocation() {
  // Local to the modal, so each opening starts with an empty field and typing here leaves the
  // slice alone.
  const [search, setSearch] = useState('');
  const { setDiscoverySearchLocationData } = groupsDiscover.useActions();
  const leave = useLeave();

  return (
    <MainView skipHeader>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('system.select_location')}
        rightComponent={
          <StackHeaderAction bold onPress={leave}>
            {__('system.close')}
          </StackHeaderAction>
        }
      >
        <MainViewListSearch
          autoFocus
          placeholder={__('form.search_location.placeholder')}
          value={search}
          onChange={setSearch}
        />
      </StackHeader>
      <PlaceChoices
        search={search}
        onChoose={(place) => {
          // The place, or null for everywhere, is stored before leaving, so the screen behind
          // already has it when it comes back into view.
          Keyboard.dismiss();
          setDiscoverySearchLocationData(place);
          leave();
        }}
      />
    </MainView>
  );
}

GroupsSearchLocation.navigationOptions = { headerShown: false };
