/*
 * Lists the places that can be chosen: the current position, the user's home, the present choice,
 * an online meeting, the typed text itself and the search results. Rows that already hold their
 * location select it at once, while the position and the search results need a look-up first. Both
 * kinds go through press, whose shared counter decides whether an answer may still reach onSelect.
 */
import type { MongoLocation } from '@protocol';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { locationDataProcessing, type PlacePrediction, usePlaceSearch } from '@/api';
import { Snackbar, useUser } from '@/core/store';
import { useUnmount } from '@/hooks';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Icons } from '@/Interface/Icons';
import { LocationRow, PlaceRow, PlacesAttribution } from '@/Interface/ListItem';
import { MainViewScroll, SectionHeader } from '@/Interface/MainView';
import { Drawer } from '@/Interface/Overlays';
import type { LocationSelectParams } from '@/Interface/Pickers';
import { Typography } from '@/Interface/Typography';
import { parseLocationLabel } from '@/utils';

import { freeText, HOME, homeChoice, lookUp, textOf } from './choices';
import { LocationSelectOnlineDrawer } from './LocationSelectOnlineDrawer';

interface LocationSelectListProps {
  params: LocationSelectParams;
  search: string;
  /**
   * Null until something is chosen; the list then shows no row for a present choice.
   */
  selected: MongoLocation | null;
  onSelect: (location: MongoLocation) => void;
}

export function LocationSelectList({
  params,
  search,
  selected,
  onSelect,
}: LocationSelectListProps) {
  const home = useUser()?.userData?.location;
  const { places, missed } = usePlaceSearch(search, params);
  const [isLocating, setLocating] = useState(false);

  // A look-up takes a while: it counts only if nothing was pressed, nor the screen left, meanwhile.
  const presses = useRef(0);
  useUnmount(() => void presses.current++);
  // Call this at the moment of the press and use the returned function once the location is known.
  // If a result is pressed as turn 1 and home as turn 2, the result's late answer finds 1 against
  // 2 and is dropped.
  function press() {
    const turn = ++presses.current;
    return (location?: MongoLocation) => {
      if (location && turn === presses.current) onSelect(location);
    };
  }

  function locate() {
    const select = press();
    void locationDataProcessing({
      item: { _id: 'CURRENT' },
      onStart: () => setLocating(true),
      onLoad: () => setLocating(false),
      // The mark tells a place found by position from the same place picked in the search.
      onFinish: (place) => select({ ...place, currentLocation: true }),
    });
  }

  async function choose(place: PlacePrediction) {
    // The turn must be taken before the await. Taken afterwards, it would be the newest one, and a
    // slow answer would override a later press.
    const select = press();
    const location = await lookUp(place);
    if (location) select(location);
    else Snackbar.add({ body: __('errors.server_error'), variant: 'Error' });
  }

  function askForMeeting() {
    // Opening the drawer already counts as a press, so a look-up still under way can't select a
    // place behind it.
    const select = press();
    Drawer.open(<LocationSelectOnlineDrawer onChoose={(address) => select(freeText(address))} />);
  }

  // Blank input such as "  " trims to nothing and is not offered. When the text is offered, it
  // heads the results, takes the first-row look from the first place and replaces the message
  // about a missed search.
  const offersText = !!params.any && !!search.trim();
  // Compares with the _id that homeChoice gives a home that is not free text. Without a home in
  // the user's data this is false, and a choice carrying that _id appears as an ordinary selected
  // row.
  const isHome = !!home && selected?._id === HOME;

  return (
    <MainViewScroll
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.content}
    >
      {!!params.tip && (
        <TipBubble variant="Informative" icon="Idea" header={__('system.tip')} style={styles.tip}>
          {params.tip}
        </TipBubble>
      )}
      <LocationRow
        first
        icon={<Icons.PositionFilled />}
        title={__('system.current_location')}
        processing={isLocating}
        onPress={locate}
      />
      {home && (
        <LocationRow
          icon={<Icons.House />}
          title={__('system.location_home')}
          detail={home.formattedAddress || parseLocationLabel(home)}
          selected={isHome}
          onPress={() => press()(homeChoice(home))}
        />
      )}
      {selected && !isHome && (
        <PlaceRow selected text={textOf(selected)} onPress={() => press()(selected)} />
      )}

      {params.allowOnline && (
        <>
          <SectionHeader title={__('system.online_meeting')} additionalSpace />
          <LocationRow
            first
            icon={<Icons.OnlineMeeting />}
            title={__('system.add_online_meeting_url')}
            onPress={askForMeeting}
          />
        </>
      )}

      {!!missed && !offersText && (
        <Typography role="status" color="SecondaryGrey" style={styles.missed}>
          {missed}
        </Typography>
      )}
      {(offersText || places.length > 0) && (
        <>
          <SectionHeader title={__('system.location_search_results')} additionalSpace />
          {offersText && <PlaceRow first text={search} onPress={() => press()(freeText(search))} />}
          {places
            .filter(({ place_id }) => place_id !== selected?._id)
            .map((place, index) => (
              <PlaceRow
                key={place.place_id}
                first={index === 0 && !offersText}
                text={place.description ?? ''}
                onPress={() => void choose(place)}
              />
            ))}
          <PlacesAttribution />
        </>
      )}
    </MainViewScroll>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 48 },
  missed: { marginTop: 32, marginHorizontal: 32, textAlign: 'center' },
  tip: { marginHorizontal: 16, marginVertical: 8 },
});
