/*
 * Lists the phone's contacts under a search field and tells the parent who was tapped. The choice
 * is not kept here: it comes in through chosen and changes go out through onPick, after a question
 * for the number where one is needed. Only the search text is local state; useContacts answers it
 * with the rows, the loading flag and the permission that decide what the body shows.
 */
import { useState } from 'react';

import { openAppSettings, type SearchableContact, useContacts } from '@/api';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Checkbox, RadioButton } from '@/Interface/Controls';
import { ListUserItem } from '@/Interface/ListItem';
import { Loading } from '@/Interface/Loading';
import { MainView, MainViewFlatList } from '@/Interface/MainView';
import { Drawer, PhoneNumberDrawer } from '@/Interface/Overlays';
import { SearchHeader } from '@/Interface/People';
import type { ChosenContact } from '@/Interface/Pickers';
import { NotFound } from '@/Interface/States';
import { displayName } from '@/utils';

import { withNumber } from './choose';

interface ContactsListProps {
  /**
   * Only the ids matter for marking rows, so any record with an _id will do.
   */
  chosen: readonly { _id: string }[];
  isSingle?: boolean;
  /** Told of every tap, also of one on somebody who is chosen. */
  onPick: (contact: ChosenContact) => void;
  onPressChosen: () => void;
}

/** The phone's address book, to choose from. Who has several numbers is chosen with one of them. */
export function ContactsList({ chosen, isSingle, onPick, onPressChosen }: ContactsListProps) {
  const [search, setSearch] = useState('');
  const { data, loading, permission } = useContacts(search);
  const Mark = isSingle ? RadioButton : Checkbox;

  function press(contact: SearchableContact) {
    // Already bound to the contact, so the drawer only has to supply the number. If the drawer is
    // dismissed without a selection, nothing is picked.
    const take = (phoneNumber?: string) => onPick(withNumber(contact, phoneNumber));
    // A contact with the numbers 1 and 2 brings up the drawer when not yet chosen. Ticked in a
    // multiple choice, it goes out with 1 straight away, whichever number it was chosen with,
    // since taking out goes by the contact. A contact without numbers is picked with undefined.
    const asks = contact.phoneNumbers.length > 1;
    const isChosen = chosen.some(({ _id }) => _id === contact._id);
    // A tap on who is chosen takes them out; the only choice may also get another number.
    if (!asks || (isChosen && !isSingle)) return take(contact.phoneNumbers[0]);
    Drawer.open(
      <PhoneNumberDrawer
        title={displayName(contact)}
        phoneNumbers={contact.phoneNumbers}
        onSelect={take}
      />,
    );
  }

  // Only the part below the search header is swapped, so the search text survives loading. A
  // denied permission is looked at first, so that it wins over the loading sign.
  function drawBody() {
    if (permission === 'denied') {
      return (
        <NotFound
          title={__('system.get_contacts_error.title')}
          body={__('system.get_contacts_error.body')}
          action={
            <Button variant="Primary" onPress={() => void openAppSettings()}>
              {__('system.get_contacts_error.action')}
            </Button>
          }
        />
      );
    }
    if (loading) return <Loading />;
    return (
      <MainViewFlatList
        skipHeader
        data={data}
        extraData={chosen}
        keyExtractor={({ _id }) => _id}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item, index }) => {
          // Goes by id, because withNumber makes a new object for each pick and the row's own item
          // would not be found in chosen by identity.
          const isChosen = chosen.some(({ _id }) => _id === item._id);
          return (
            <ListUserItem
              user={item}
              variant="Table"
              first={index === 0}
              last={index === data.length - 1}
              role={isSingle ? 'radio' : 'checkbox'}
              aria-checked={isChosen}
              rightComponent={<Mark aria-hidden value={isChosen} />}
              onPress={() => press(item)}
            />
          );
        }}
      />
    );
  }

  return (
    <MainView>
      <SearchHeader
        placeholder={__('form.search_your_contacts')}
        selected={isSingle ? [] : chosen}
        onSearch={setSearch}
        onPress={onPressChosen}
      />
      {drawBody()}
    </MainView>
  );
}
