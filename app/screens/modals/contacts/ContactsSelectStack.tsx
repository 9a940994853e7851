import { useState } from 'react';

import { __ } from '@/i18n';
import { createHeaderStackNavigator, StackHeaderAction } from '@/Interface/Header';
import { SelectedModalItem } from '@/Interface/ListItem';
import { MainViewFlatList } from '@/Interface/MainView';
import type { ChosenContact } from '@/Interface/Pickers';
import { type ScreenProps, useLeave } from '@/navigation';

import { ContactsList } from './ContactsList';

const Stack = createHeaderStackNavigator<{ Contacts: undefined; Chosen: undefined }>();

/** Choosing people of the phone's address book, each with one of their numbers. */
export function ContactsSelectStack({ route: { params } }: ScreenProps<'ContactsSelect'>) {
  const { onChange, selectedContacts = [], max } = params ?? {};
  const isSingle = max === 1;
  const [chosen, setChosen] = useState<ChosenContact[]>(selectedContacts);
  const leave = useLeave();

  function choose(next: ChosenContact[]) {
    setChosen(next);
    onChange?.(next);
    if (isSingle) leave();
  }
  function finish() {
    onChange?.(chosen);
    leave();
  }

  const options = {
    title: __('form.select_contact'),
    leftComponent: <StackHeaderAction onPress={leave}>{__('system.close')}</StackHeaderAction>,
    rightComponent: isSingle ? undefined : (
      <StackHeaderAction bold onPress={finish}>
        {__('system.select')}
      </StackHeaderAction>
    ),
  };
  return (
    <Stack.Navigator screenOptions={{ alwaysShowTitle: true, border: true }}>
      <Stack.Screen name="Contacts" options={options as object}>
        {({ navigation }) => (
          <ContactsList
            chosen={chosen}
            isSingle={isSingle}
            onChange={choose}
            onPressChosen={() => navigation.navigate('Chosen')}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="Chosen" options={{ title: __('groups.general.selected_members') }}>
        {() => (
          <MainViewFlatList
            skipHeader
            data={chosen}
            keyExtractor={({ _id }) => _id}
            renderItem={({ item, index }) => (
              <SelectedModalItem
                {...item}
                avatar={item.secure_url ? { secure_url: item.secure_url } : undefined}
                first={index === 0}
                last={index === chosen.length - 1}
                onPress={() => setChosen(chosen.filter(({ _id }) => _id !== item._id))}
              />
            )}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
