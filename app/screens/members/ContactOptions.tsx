/*
 * Drawer options for writing to a person in the app, sending an SMS or calling. Person and phone
 * are independent of each other: a phone alone leaves SMS and call, a person alone leaves the
 * message, and with neither nothing is drawn. Each press closes the drawer and passes its action
 * to Drawer.close as a callback.
 */
import type { Person } from '@protocol';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { External, Navigate } from '@/navigation';

interface ContactOptionsProps {
  /** Nobody for an invited person without an account, who gets no messages. */
  person?: Person;
  phone?: { number: string };
}

/** The ways to reach a person from their drawer. */
export function ContactOptions({ person, phone }: ContactOptionsProps) {
  // Opens the chat as a new one with this person as its participant. Only these four fields go
  // into the route's parameters, not the whole record.
  function write({ _id, firstname, lastname, avatar }: Person) {
    const participants = [{ _id, firstname, lastname, avatar }];
    void Navigate.to('Chat', { newChat: true, participants });
  }

  return (
    <>
      {person && (
        <ActionDrawerOption
          leftComponent={<Icons.Message />}
          onPress={() => Drawer.close(() => write(person))}
        >
          {__('system.send_message')}
        </ActionDrawerOption>
      )}
      {phone && (
        <>
          <ActionDrawerOption
            leftComponent={<Icons.Comment />}
            onPress={() => Drawer.close(() => External.sms({ phoneNumber: phone.number }))}
          >
            {__('system.send_sms')}
          </ActionDrawerOption>
          <ActionDrawerOption
            leftComponent={<Icons.Phone />}
            onPress={() => Drawer.close(() => External.call({ phoneNumber: phone.number }))}
          >
            {__('system.call')}
          </ActionDrawerOption>
        </>
      )}
    </>
  );
}
