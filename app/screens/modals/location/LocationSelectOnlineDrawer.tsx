/*
 * Asks for the address of an online meeting in a drawer. Each change of the text is checked for a
 * known provider, and only a recognised address can be chosen; its provider is named under the
 * field.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { FormTextInput } from '@/Interface/Form';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { identifyMeetingProvider } from '@/utils';

export function LocationSelectOnlineDrawer({ onChoose }: { onChoose: (address: string) => void }) {
  const [address, setAddress] = useState('');
  // Derived on each render instead of being kept in state, so the description and the button can't
  // disagree with the typed address.
  const meeting = identifyMeetingProvider(address);
  // The check is repeated here because the keyboard's submit key calls this too, whatever the
  // state of the button. onChoose is handed to Drawer.close, which has charge of when it runs.
  const choose = () => meeting && Drawer.close(() => onChoose(address));

  return (
    <ActionDrawer
      skipCancel
      footerAction={
        <View style={styles.buttons}>
          <Button variant="Cancel" onPress={() => Drawer.close()} style={styles.button}>
            {__('system.cancel')}
          </Button>
          <Button variant="Primary" disabled={!meeting} onPress={choose} style={styles.button}>
            {__('system.choose')}
          </Button>
        </View>
      }
    >
      <View style={styles.field}>
        <FormTextInput
          label={__('system.enter_meeting_url')}
          placeholder={__('system.enter_meeting_url_placeholder')}
          description={meeting && `${__('system.detected')}: ${meeting.provider}`}
          margin="None"
          autoFocus
          inputMode="url"
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          value={address}
          onChangeText={setAddress}
          onSubmitEditing={choose}
        />
      </View>
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({
  // The drawer and the field each bring a side margin.
  field: { marginHorizontal: -16 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1 },
});
