/*
 * Offers the places to search around and hands the chosen one to onChoose. Everywhere answers at
 * once with null; the current position, the home and the predictions go through choose, which
 * waits for the location, converts it and reports it only if it is still wanted. The predictions
 * come from usePlaceSearch, which also supplies a message to show in missed.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Geocoder, getCurrentPlace, type PlacePrediction, usePlaceSearch } from '@/api';
import { useUser } from '@/core/store';
import { useUnmount } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { LocationRow, PlacesAttribution } from '@/Interface/ListItem';
import { MainViewScroll } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import {
  type AnyLocation,
  convertLocation,
  parseLocationLabel,
  type SearchPosition,
} from '@/utils';

interface PlaceChoicesProps {
  search: string;
  /**
   * Null stands for everywhere. A look-up that fails doesn't call this at all.
   */
  onChoose: (place: SearchPosition | null) => void;
}

/** Where to look for groups: everywhere, around the person, at home, or in a place by its name. */
export function PlaceChoices({ search, onChoose }: PlaceChoicesProps) {
  const home = useUser()?.userData.location;
  const { places, missed } = usePlaceSearch(search, regions);
  // The id of the row that shows progress: 'nearby' or a place_id. 'home' is set too, but its row
  // shows none, as its location is already at hand.
  const [locating, setLocating] = useState<string>();

  // Finding a place takes a while: it counts only if nothing else was pressed meanwhile.
  const presses = useRef(0);
  // Counts leaving as one more press, so a look-up that ends after unmount finds its turn out of
  // date and chooses nothing.
  useUnmount(() => void presses.current++);

  // Each call takes a number and compares it after the wait. Press the position (turn 1) and then
  // a prediction (turn 2): when the position arrives, 1 is not 2 and it is dropped, whichever of
  // them answers first.
  async function choose(id: string, find: () => Promise<AnyLocation>) {
    const turn = ++presses.current;
    setLocating(id);
    // The look-ups log their own failures.
    const found = await find().catch(() => undefined);
    // Must come before locating is cleared, or an outdated look-up would stop the progress of the
    // row pressed after it.
    if (turn !== presses.current) return;
    setLocating(undefined);
    // A failed look-up leaves found undefined, so the progress ends and the list stays as it was
    // for another try.
    const place = found && convertLocation(found);
    if (place) onChoose(place);
  }

  // A prediction has a name but no coordinates, so these are looked up by its id. The description
  // goes first and serves as the name unless the geocoder's result brings its own.
  const choosePrediction = ({ place_id, description }: PlacePrediction) =>
    choose(place_id, async () => ({ description, ...(await Geocoder.geocodePlaceId(place_id)) }));

  return (
    <MainViewScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <LocationRow
        first
        icon={<Icons.Tuvo />}
        title={__('system.everywhere')}
        onPress={() => onChoose(null)}
      />
      <LocationRow
        icon={<Icons.PositionFilled />}
        title={__('system.your_position')}
        processing={locating === 'nearby'}
        onPress={() => void choose('nearby', getCurrentPlace)}
      />
      {home && (
        <LocationRow
          icon={<Icons.House />}
          title={__('system.location_home')}
          detail={parseLocationLabel(home)}
          onPress={() => void choose('home', async () => home)}
        />
      )}
      {places.map((place) => (
        <LocationRow
          key={place.place_id}
          icon={<Icons.MapPin />}
          title={place.structured_formatting?.main_text ?? place.description ?? ''}
          detail={place.structured_formatting?.secondary_text}
          processing={locating === place.place_id}
          onPress={() => void choosePrediction(place)}
        />
      ))}
      {places.length > 0 && <PlacesAttribution />}
      {!!missed && (
        <Typography role="status" color="SecondaryGrey" style={styles.missed}>
          {missed}
        </Typography>
      )}
      <View style={styles.help}>
        <TalkBubble>
          <Typography>{__('groups.discover_groups.location_help')}</Typography>
        </TalkBubble>
        <Illustration.HandsUp width={200} height={160} />
      </View>
    </MainViewScroll>
  );
}

/**
 * Kept outside the component so that usePlaceSearch gets the same object on every render.
 */
const regions = { types: '(regions)' };

const styles = StyleSheet.create({
  content: { paddingBottom: 48 },
  missed: { marginTop: 32, marginHorizontal: 32, textAlign: 'center' },
  help: { alignItems: 'center', gap: 24, padding: 24 },
});
