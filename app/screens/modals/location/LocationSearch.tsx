/*
 * Holds the typed text and the chosen place for the search screen. The header's field sets the
 * text, the list below receives both, and a choice made there comes back through select, which
 * passes it to the preview, to the caller, or just keeps it for the save button.
 */
import type { MongoLocation } from '@protocol';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { InputSearch } from '@/Interface/Controls';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { MainView } from '@/Interface/MainView';
import type { LocationSelectParams } from '@/Interface/Pickers';
import { deepEqual } from '@/utils';

import { LocationSelectList } from './LocationSelectList';

interface LocationSearchProps {
  params: LocationSelectParams;
  onPreview: (location: MongoLocation) => void;
  onSave: (location: MongoLocation) => void;
  onCancel: () => void;
}

export function LocationSearch({ params, onPreview, onSave, onCancel }: LocationSearchProps) {
  const { initialLocation = null, confirmable, preview } = params;
  const [search, setSearch] = useState('');
  const [selected, setSelected] = useState(initialLocation);

  // The preview comes first, even when confirmable is set, but free text skips it. With
  // confirmable and no preview, a press only marks the place, and nothing is saved until the
  // header's button is pressed.
  function select(location: MongoLocation) {
    setSelected(location);
    if (preview && !location.custom) onPreview(location);
    else if (!confirmable) onSave(location);
  }

  const cancel = <StackHeaderAction onPress={onCancel}>{__('system.cancel')}</StackHeaderAction>;
  // Disabled while the choice equals the initial one, which includes null against null before
  // anything is chosen.
  const save = (
    <StackHeaderAction
      bold
      disabled={deepEqual(selected, initialLocation)}
      onPress={() => selected && onSave(selected)}
    >
      {__('system.save')}
    </StackHeaderAction>
  );

  return (
    <MainView skipHeader>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('system.location_choose')}
        leftComponent={confirmable && cancel}
        rightComponent={confirmable ? save : cancel}
      >
        <View style={styles.search}>
          <InputSearch
            autoFocus
            placeholder={__('form.search_location.placeholder')}
            autoCorrect={false}
            value={search}
            onChangeText={setSearch}
            showClear={search !== ''}
            onClear={() => setSearch('')}
          />
        </View>
      </StackHeader>
      <LocationSelectList {...{ params, search, selected }} onSelect={select} />
    </MainView>
  );
}

const styles = StyleSheet.create({ search: { paddingHorizontal: 16, paddingBottom: 8 } });
