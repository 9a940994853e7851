/*
 * A drawer for picking the server list to show, by one press on a known list or by typing a method
 * and its parameters. The typed text stays as written and is checked on every render, so the
 * errors and the Show button follow the typing. The result leaves through onChoose; nothing is
 * stored here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/Interface/Button';
import { FormTextInput } from '@/Interface/Form';
import { DrawerFooter, DrawerHeader, DrawerSheet } from '@/Interface/Overlays';

import { KNOWN_LISTS, type ListChoice, parseParams, readsList } from './choice';

interface ListChooserProps {
  current: ListChoice;
  onChoose: (choice: ListChoice) => void;
}

export function ListChooser({ current, onChoose }: ListChooserProps) {
  // The current choice only fills the fields at first; a later change of it doesn't overwrite what
  // was typed.
  const [typedMethod, setMethod] = useState(current.method);
  const [typedParams, setParams] = useState(JSON.stringify(current.params));
  // Trimmed before the check, since a space after a name that ends in "feed" would make readsList
  // refuse it.
  const method = typedMethod.trim();
  // An empty field counts as {} and passes, while half-written JSON gives undefined, which shows
  // the error and disables Show.
  const params = parseParams(typedParams);
  const asTyped = { autoCapitalize: 'none', autoCorrect: false } as const;

  return (
    <DrawerSheet title="Choose a list">
      <DrawerHeader>Choose a list</DrawerHeader>
      <View style={styles.known}>
        {Object.entries(KNOWN_LISTS).map(([title, known]) => (
          <Button key={title} size="Small" onPress={() => onChoose({ method: known, params: {} })}>
            {title}
          </Button>
        ))}
      </View>
      <FormTextInput
        {...asTyped}
        label="Method"
        value={typedMethod}
        onChangeText={setMethod}
        error={readsList(method) ? undefined : 'Only lists and feeds can be shown'}
      />
      <FormTextInput
        {...asTyped}
        label="Parameters"
        value={typedParams}
        onChangeText={setParams}
        error={params ? undefined : 'Write them as JSON, like {"pageSize": 5}'}
      />
      <DrawerFooter>
        <Button
          variant="Primary"
          disabled={!params || !readsList(method)}
          onPress={() => params && onChoose({ method, params })}
        >
          Show
        </Button>
      </DrawerFooter>
    </DrawerSheet>
  );
}

const styles = StyleSheet.create({
  known: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginHorizontal: 16 },
});
