/*
 * Asks for an explicit agreement before a code is sent. The checkbox enables the button, the
 * button requests the code, and when the request succeeds the confirmation screen opens. The order
 * matters, since that screen asks for the code requested here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { FormItemSwitch } from '@/Interface/Form';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';

import { settingsActions } from '../settingsActions';
import { DeleteButton } from './DeleteButton';
import { deletionHeader } from './deletionHeader';

/** The second step: the person agrees, and the server sends them a code. */
export function DeleteAccountSummary({ navigation }: ScreenProps<'DeleteAccountSummary'>) {
  // Starts unticked on each mount, so the agreement isn't carried over from an earlier visit.
  const [selected, setSelected] = useState(false);
  const [processing, run] = useProcessing();

  // If the request fails, the await throws before the navigation, and the person stays on this
  // screen with the box still ticked.
  async function requestCode() {
    await settingsActions.requestDeleteCode();
    // The person may have gone back while the request was on its way. Without this check the
    // confirmation screen would open on top of whatever they are looking at by then.
    if (navigation.isFocused()) await Navigate.immediate('DeleteAccountConfirm');
  }

  return (
    <MainViewList>
      <TipBubble
        variant="Warning"
        icon="Warning"
        header={__('settings.delete_account.summary_header')}
        style={styles.block}
      >
        {__('settings.delete_account.summary_warning')}
      </TipBubble>
      <FormItemSwitch
        variant="Checkbox"
        margin="None"
        value={selected}
        onChange={() => setSelected(!selected)}
      >
        <Typography>{__('settings.delete_account.summary_checkbox')}</Typography>
      </FormItemSwitch>
      <DeleteButton
        disabled={!selected}
        processing={processing}
        onPress={() => run(requestCode)}
        style={styles.block}
      >
        {__('settings.delete_account.summary_button')}
      </DeleteButton>
    </MainViewList>
  );
}

DeleteAccountSummary.navigationOptions = deletionHeader;

const styles = StyleSheet.create({ block: { margin: 16 } });
