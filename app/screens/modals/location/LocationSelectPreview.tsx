/*
 * Shows a chosen place on a map before it is saved. Saving hands back the very location that came
 * in, while the back action leaves it unsaved. The label serves as both the header's subtitle and
 * the map's label.
 */
import type { MongoLocation } from '@protocol';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { MainView } from '@/Interface/MainView';
import { PlaceMap } from '@/Interface/Map';
import { Location } from '@/utils';

interface LocationSelectPreviewProps {
  selected: MongoLocation;
  onSave: (location: MongoLocation) => void;
  onBack: () => void;
}

export function LocationSelectPreview({ selected, onSave, onBack }: LocationSelectPreviewProps) {
  const place = new Location(selected);
  const label = place.getLabelString().join(', ');
  // Coordinates hold the longitude first: [4.9, 52.4] becomes longitude 4.9 and latitude 52.4. A
  // place without a point falls back to 0, 0.
  const [longitude, latitude] = selected.point?.coordinates ?? [0, 0];

  return (
    <MainView skipHeader>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('system.location_choose')}
        subtitle={label}
        leftComponent="Back"
        backAction={onBack}
        rightComponent={
          <StackHeaderAction bold onPress={() => onSave(selected)}>
            {__('system.save')}
          </StackHeaderAction>
        }
      />
      <PlaceMap
        label={label}
        region={place.getRegion()}
        point={{ longitude, latitude }}
        outline={selected.point?.box ? place.getBox() : undefined}
        style={styles.map}
      />
    </MainView>
  );
}

const styles = StyleSheet.create({ map: { flex: 1 } });
