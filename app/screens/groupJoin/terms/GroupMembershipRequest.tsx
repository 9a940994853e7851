/*
 * Shows a form for an optional message, hands the text to the `onConfirm` from the route params,
 * and then leaves. The text lives in local state until the button is pressed, and the flag from
 * useProcessing drives the button meanwhile. Cancelling leaves without calling `onConfirm`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { FormTextInput } from '@/Interface/Form';
import { FormHeader } from '@/Interface/Header';
import { MainViewList } from '@/Interface/MainView';
import { type ScreenProps, useLeave } from '@/navigation';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    GroupMembershipRequest: {
      team?: { name: string };
      /** Nothing follows this step. */
      isLast?: boolean;
      /**
       * Gets the message as typed, untrimmed, or an empty string when nothing was written. What
       * the promise resolves to is ignored.
       */
      onConfirm?: (message: string) => Promise<unknown>;
    };
  }
}

/** A message to go with a request to join. */
export function GroupMembershipRequest({ route }: ScreenProps<'GroupMembershipRequest'>) {
  // The screen may be opened without params at all, and the empty object keeps the destructuring
  // from throwing then.
  const { team, isLast, onConfirm } = route.params ?? {};
  const [message, setMessage] = useState('');
  const [processing, run] = useProcessing();
  const leave = useLeave();

  // Leaving waits for the callback. If that rejects, `leave` is not reached and the screen stays
  // with its message; without a callback the screen leaves straight away.
  async function confirm() {
    await onConfirm?.(message);
    leave();
  }

  return (
    <>
      <FormHeader
        isModal
        title={__('groups.ask_for_membership.title')}
        subtitle={team?.name}
        cancelling={{ onPress: leave }}
      />
      <MainViewList skipHeader contentContainerStyle={styles.content}>
        <FormTextInput
          autoFocus
          optional
          label={__('system.message')}
          placeholder={__('groups.ask_for_membership.placeholder')}
          numberOfLines={8}
          value={message}
          onChangeText={setMessage}
        />
        <Button
          size="Large"
          variant="Primary"
          processing={processing}
          onPress={() => void run(confirm)}
          style={styles.button}
        >
          {isLast ? __('system.join_group') : __('groups.general.action_continue')}
        </Button>
      </MainViewList>
    </>
  );
}

// The screen draws its own FormHeader, and the navigator's header would come on top of it.
GroupMembershipRequest.navigationOptions = { headerShown: false };

const styles = StyleSheet.create({ content: { gap: 16 }, button: { marginHorizontal: 16 } });
