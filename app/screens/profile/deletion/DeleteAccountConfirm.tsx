/*
 * Takes the code the person received and deletes the account with it. Entering the whole code
 * doesn't send it: it reveals a farewell with the final button, and pressing that sends the code.
 * A refusal takes the farewell away again and marks the field, while other failures leave the code
 * in place for another try. The help drawer can request a new code with the same action as the
 * step before.
 */
import { ErrorCode } from '@protocol/constants';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { ErrorAlert, errorCode } from '@/api';
import { codeObstacle } from '@/core/session';
import { Snackbar } from '@/core/store';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { MainViewList } from '@/Interface/MainView';
import { Drawer } from '@/Interface/Overlays';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';
import { CodeHelpDrawer, InputSegmented } from '@/screens/onboarding';

import { settingsActions } from '../settingsActions';
import { DeleteButton } from './DeleteButton';
import { deletionHeader } from './deletionHeader';

/** The last step. After it the server ends the session, which brings the welcome screen. */
export function DeleteAccountConfirm() {
  // Undefined until all four places are filled. The farewell and its button are drawn only while
  // there is a code, so confirmDelete can't be called without one.
  const [code, setCode] = useState<string>();
  const [isRefused, setRefused] = useState(false);
  const [processing, run] = useProcessing();

  // Serves both a finished entry and a fresh focus. Focus passes undefined, which hides the
  // farewell until the code is complete again, and either way the error mark goes.
  function take(entered?: string) {
    setCode(entered);
    setRefused(false);
  }

  // Sorts failures in three. An obstacle shows its own message and a wrong code shows none, but
  // both go on to the reset below. Anything else returns early with an alert, or silently if the
  // failure is empty.
  function onFailure(failure: unknown) {
    const obstacle = codeObstacle(failure);
    if (obstacle) Snackbar.add({ body: obstacle, variant: 'Error' });
    // A code that nobody has looked at is not wrong, and can be sent again.
    else if (errorCode(failure) !== ErrorCode.WRONG_CODE) return failure && ErrorAlert(failure);
    // Dropping the code also removes the button, so a refused code can't be sent again unchanged.
    setCode(undefined);
    setRefused(true);
  }

  return (
    <MainViewList keyboardShouldPersistTaps="handled">
      <Typography variant="Description" style={styles.question}>
        {__('settings.delete_account.confirm_description')}
      </Typography>
      <InputSegmented
        autoFocus
        length={4}
        testID="Input-VerificationNumber"
        error={isRefused}
        processing={processing}
        onEnterAll={take}
        onFocus={() => take(undefined)}
      />
      <Button
        variant="Quaternary"
        size="Small"
        testID="ActionButton-SupportAction"
        onPress={() =>
          Drawer.open(<CodeHelpDrawer requestCode={settingsActions.requestDeleteCode} />)
        }
        style={styles.help}
      >
        {__('onboarding.verify.support_action')}
      </Button>
      {!!code && (
        <Surface style={styles.farewell}>
          <Typography variant="Description">
            {__('settings.delete_account.farewell_message')}
          </Typography>
          <DeleteButton
            testID="ActionButton-Delete"
            processing={processing}
            onPress={() => run(() => settingsActions.confirmDelete(code), onFailure)}
          >
            {__('settings.delete_account.final_button')}
          </DeleteButton>
        </Surface>
      )}
    </MainViewList>
  );
}

DeleteAccountConfirm.navigationOptions = deletionHeader;

const styles = StyleSheet.create({
  question: { margin: 24, textAlign: 'center' },
  help: { alignSelf: 'center', marginTop: 8 },
  farewell: { gap: 16, margin: 16, marginTop: 24, padding: 16 },
});
