import { accountActions } from '@/core/session';
import { appStore, lastUsedLoginOptionActions, tempUserActions, useDispatch } from '@/core/store';
import { useIsMounted } from '@/hooks';
import type { ScreenProps } from '@/navigation';
import { sleep } from '@/utils';

import { untilReplaced } from '../kit/outcomes';
import { trackAction } from '../kit/tracking';
import { CodeScreen } from './CodeScreen';

const PAUSE_BEFORE_NAME = 1000;

/** The code logs a member in, and lets a stranger register. */
export function VerifyPhone({ route, navigation }: ScreenProps<'VerifyPhone'>) {
  const { phoneNumber, country, newUser, tempUserId } = route.params;
  const dispatch = useDispatch();
  const isMounted = useIsMounted();

  async function logIn(code: string) {
    trackAction('VerifyPhone');
    await accountActions.verifyPhoneCode(phoneNumber, code);
    await untilReplaced();
  }

  async function register(code: string) {
    trackAction('VerifyPhoneNewUser');
    const credentials = await accountActions.verifyPhoneNewUser(phoneNumber, code);
    await sleep(PAUSE_BEFORE_NAME);
    if (!isMounted()) return;

    // What somebody with another number typed is not for this person's eyes.
    if (appStore.getState().tempUser.phoneNumber !== phoneNumber) {
      dispatch(tempUserActions.clearTempUser());
    }
    dispatch(tempUserActions.updateTempUser({ tempUserId, phoneNumber, country, ...credentials }));
    // The code is spent, so every way back leads past this screen.
    navigation.replace('Name');
  }

  function onCode(code: string) {
    dispatch(lastUsedLoginOptionActions.setLastUsedLoginOption('Phone'));
    return newUser ? register(code) : logIn(code);
  }

  return <CodeScreen phoneNumber={phoneNumber} format="NATIONAL" onCode={onCode} />;
}
