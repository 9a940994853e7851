/*
 * Holds the choice of phone contacts and shows it on two screens of a small stack: the address
 * book, and the people chosen so far, who can be taken out there. Both work on the same state, so
 * a change on one shows on the other. The caller learns of the choice through onChange.
 */
import { useState } from 'react';

import { __ } from '@/i18n';
import { createHeaderStackNavigator, StackHeaderAction } from '@/Interface/Header';
import { SelectedPeople } from '@/Interface/People';
import type { ChosenContact } from '@/Interface/Pickers';
import { type ScreenProps, useLeave } from '@/navigation';

import { choose } from './choose';
import { ContactsList } from './ContactsList';

const Stack = createHeaderStackNavigator<{ Contacts: undefined; Chosen: undefined }>();

/** Choosing people of the phone's address book, each with one of their numbers. */
export function ContactsSelectStack({ route: { params } }: ScreenProps<'ContactsSelect'>) {
  const { onChange, selectedContacts = [], max } = params ?? {};
  const isSingle = max === 1;
  // The contacts from the params are only the starting value; later changes of the params do not
  // replace the choice.
  const [chosen, setChosen] = useState<ChosenContact[]>(selectedContacts);
  const leave = useLeave();

  function pick(contact: ChosenContact) {
    // Worked out once and used for both calls, because chosen keeps the old list until the next
    // render. A single choice is finished with this tap, so its header needs no button to confirm.
    const next = choose(chosen, contact, isSingle);
    setChosen(next);
    onChange?.(next);
    if (isSingle) leave();
  }
  function finish() {
    // Needed although pick reports each tap: people taken out on the Chosen screen change only the
    // state, and this call passes that on.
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
            onPick={pick}
            onPressChosen={() => navigation.navigate('Chosen')}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="Chosen" options={{ title: __('groups.general.selected_members') }}>
        {() => (
          <SelectedPeople
            people={chosen}
            onRemove={(contact) => setChosen(choose(chosen, contact, false))}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
