/*
 * Asks for a code and hands it to `onCode`, which the caller supplies. `InputSegmented` gives the
 * code once it is complete, `run` keeps the processing flag meanwhile, and a rejection ends in
 * `onFailure`, which reddens the cells, shows a message or does both. The help drawer locks the
 * help button through `setLockResend` and gives the focus back when it closes.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useDebouncedCallback, useProcessing } from '@/hooks';
import { __, __markup, escapeMarkup, markup } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Drawer } from '@/Interface/Overlays';
import { parsePhoneNumberFromString } from '@/utils';

import { showFailure } from '../kit/outcomes';
import { Screen } from '../kit/Screen';
import { FOCUS_DELAY, InputSegmented, type InputSegmentedHandle } from './InputSegmented';
import { PhoneVerifyDrawer } from './PhoneVerifyDrawer';

interface CodeScreenProps {
  phoneNumber: string;
  format: 'NATIONAL' | 'INTERNATIONAL';
  /** Checks the code and leads on. It rejects with a text when the code was not taken. */
  onCode: (code: string) => Promise<unknown>;
}

/** Asks for the four digits that went to a number. */
export function CodeScreen({ phoneNumber, format, onCode }: CodeScreenProps) {
  const input = useRef<InputSegmentedHandle>(null);
  const [processing, run] = useProcessing();
  const [failed, setFailed] = useState(false);
  // Held here and not in the drawer, because the lock has to outlast it: the press that asks for a
  // new code also closes the drawer.
  const [lockResend, setLockResend] = useState(false);
  const focusSoon = useDebouncedCallback(() => input.current?.focus(), FOCUS_DELAY);

  // A number that can't be parsed is shown as it came.
  const written = parsePhoneNumberFromString(phoneNumber)?.format(format) ?? phoneNumber;
  // Non-breaking spaces keep the groups together, so '12 34' is not split at the end of a line.
  // The number is escaped before it goes between the tags, since an unparsed one is raw text.
  const number = markup`<b>${escapeMarkup(written.replaceAll(' ', '\u00A0'))}</b>`;

  function onFailure(text: unknown) {
    // Only a text means that the code was refused. A rejection with anything else, such as an
    // error object, leaves the cells without red and is told by the message alone.
    setFailed(typeof text === 'string');
    // The red cells say "wrong". They can't say that the code has expired or the number is locked.
    if (text !== __('login.login_failed')) showFailure(text);
  }
  const check = (code: string) => run(() => onCode(code), onFailure);
  const askForHelp = () =>
    Drawer.open(<PhoneVerifyDrawer {...{ phoneNumber, setLockResend }} onClose={focusSoon} />);

  return (
    <Screen
      label={__('onboarding.verify.title')}
      description={__markup('onboarding.verify_phone_label', { phoneNumber: number })}
    >
      <InputSegmented
        ref={input}
        length={4}
        autoFocus
        error={failed}
        processing={processing}
        onFocus={() => setFailed(false)}
        onEnterAll={check}
      />
      <Button
        variant="Quaternary"
        size="Small"
        disabled={lockResend}
        onPress={askForHelp}
        style={styles.help}
      >
        {__('onboarding.verify.support_action')}
      </Button>
    </Screen>
  );
}

const styles = StyleSheet.create({ help: { alignSelf: 'center', marginTop: 8 } });
