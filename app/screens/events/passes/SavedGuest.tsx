/*
 * Shows one guest's name in a field with a single control beside it, chosen by what is typed: an
 * update button while the trimmed text differs from the stored name, otherwise a spinner or a
 * remove button.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ClearButton } from '@/Interface/Form';
import { ActivitySpinner } from '@/Interface/Loading';

import { GuestName } from './GuestName';

interface SavedGuestProps {
  /** As the server has it; "" for a guest who has no pass yet. */
  name: string;
  order: number;
  isTooMany?: boolean;
  onSave: (name: string) => Promise<unknown>;
  onRemove: () => Promise<unknown>;
}

/** A guest whose changes are stored one by one. What is typed stays until it has been. */
export function SavedGuest({ name, onSave, onRemove, ...row }: SavedGuestProps) {
  // undefined means untouched, so the field follows `name`. An emptied field holds "" instead,
  // which `??` lets stand.
  const [typed, setTyped] = useState<string>();
  const [processing, run] = useProcessing();
  const text = typed ?? name;
  const wanted = text.trim();

  async function save() {
    await onSave(wanted);
    // The field falls back to `name` here, so the prop has to carry the new value by the time
    // onSave resolves, or the old name shows again. A rejected onSave skips this line.
    setTyped(undefined);
    Keyboard.dismiss();
  }

  function drawControl() {
    // Emptying a stored name also lands here, with the button disabled: removal is offered only
    // while the text equals the stored name.
    if (wanted !== name) {
      return (
        <Button
          size="Small"
          variant="Primary"
          disabled={!wanted}
          processing={processing}
          onPress={() => void run(save, alreadyTold)}
        >
          {__('system.update')}
        </Button>
      );
    }
    if (processing) return <ActivitySpinner />;
    return (
      <ClearButton
        aria-label={`${__('system.remove')} ${name}`.trim()}
        onPress={() => void run(onRemove, alreadyTold)}
      />
    );
  }

  return (
    <GuestName {...row} focusOnMount={!name} value={text} onChangeText={setTyped}>
      {drawControl()}
    </GuestName>
  );
}
