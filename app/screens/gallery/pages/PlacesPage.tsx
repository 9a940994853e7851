/*
 * Opens LocationSelect with several presets and shows the chosen place as an address, on a map and
 * as raw JSON. The current answer is passed back in as initialLocation, so a second visit starts
 * from the first choice.
 */
import type { MongoLocation } from '@protocol';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/Interface/Button';
import { PlaceMap } from '@/Interface/Map';
import { LocationSelect, type LocationSelectParams } from '@/Interface/Pickers';
import { Typography } from '@/Interface/Typography';
import { Location } from '@/utils';
import { Section, Specimen } from '../kit';

const ways: Record<string, LocationSelectParams> = {
  Plain: {},
  'Any text or meeting': {
    any: true,
    allowOnline: true,
    tip: 'A place, a room or a link will do.',
  },
  'With preview': { preview: true, any: true },
  Confirmable: { confirmable: true, types: '(regions)' },
};

/**
 * Coordinates are in GeoJSON order, longitude before latitude, so this point lies at 59.9139 north
 * and 10.7522 east.
 */
const oslo: MongoLocation = { point: { type: 'Point', coordinates: [10.7522, 59.9139] } };

export function PlacesPage() {
  const [answer, setAnswer] = useState<MongoLocation | null>(null);
  // An answer may come without a point, and the map then stays on this default, while the caption
  // and JSON still describe the answer.
  const shown = answer?.point ? answer : oslo;
  // Unpacks in the same order as stored; swapping the names would move the marker. The zeros only
  // serve a location without coordinates.
  const [longitude = 0, latitude = 0] = shown.point?.coordinates ?? [];

  // The map is keyed by _id, so a place with another _id mounts a new PlaceMap instead of updating
  // the old one.
  return (
    <>
      <Section title="Choose a place" row>
        {Object.entries(ways).map(([name, params]) => (
          <Button
            key={name}
            onPress={() =>
              LocationSelect.show({ ...params, initialLocation: answer, onChange: setAnswer })
            }
          >
            {name}
          </Button>
        ))}
      </Section>
      <Section title="Answer">
        <Specimen caption={answer?.formattedAddress ?? 'No place chosen'}>
          <PlaceMap
            key={shown._id}
            still
            label="Map"
            region={new Location(shown).getRegion()}
            point={{ longitude, latitude }}
            style={styles.map}
          />
        </Specimen>
        <Typography role="status" variant="Mini">
          {answer && JSON.stringify(answer, null, 2)}
        </Typography>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({ map: { height: 194, borderRadius: 12 } });
