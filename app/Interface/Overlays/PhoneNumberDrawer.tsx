/*
 * Lists phone numbers as the options of a drawer and hands the pressed one to `onSelect` from the
 * callback of `Drawer.close`. `international` shapes only the text shown; the number is passed on
 * as it was given.
 */
import { Icons } from '@/Interface/Icons';
import { international } from '@/utils';

import { ActionDrawer } from './ActionDrawer';
import { ActionDrawerOption } from './ActionDrawerOption';
import { Drawer } from './services';

interface PhoneNumberDrawerProps {
  /** Whose numbers these are. */
  title: string;
  /**
   * Each number is its row's key, so they must be distinct.
   */
  phoneNumbers: readonly string[];
  onSelect: (phoneNumber: string) => void;
}

/** Asks which of a contact's numbers is meant. Shown by `Drawer.open`. */
export function PhoneNumberDrawer({ title, phoneNumbers, onSelect }: PhoneNumberDrawerProps) {
  return (
    <ActionDrawer title={title} titleVariant="Small">
      {phoneNumbers.map((phoneNumber) => (
        <ActionDrawerOption
          key={phoneNumber}
          leftComponent={<Icons.Phone />}
          onPress={() => Drawer.close(() => onSelect(phoneNumber))}
        >
          {international(phoneNumber)}
        </ActionDrawerOption>
      ))}
    </ActionDrawer>
  );
}
