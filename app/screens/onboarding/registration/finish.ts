import { ErrorCode } from '@protocol/constants';

import { errorCode } from '@/api';
import { accountActions, userServerActions } from '@/core/session';
import { appStore, tempUserActions, type TempUser, userActions } from '@/core/store';
import { validateEmail } from '@/utils';

import { isMember } from './steps';

async function completeAccount({ firstname, lastname, location, email = '' }: TempUser) {
  // Terms that could not be accepted here are asked for again by a screen of their own.
  await userServerActions.agreeNewTerms().catch(() => undefined);

  const fields = { firstname: firstname?.trim(), lastname: lastname?.trim(), location };
  const address = validateEmail(email) ? email : undefined;
  await userServerActions.update({ ...fields, email: address }).catch((error) => {
    // An address that was refused and then skipped must not keep the person out.
    if (address && errorCode(error) === ErrorCode.INVALID) return userServerActions.update(fields);
    throw error;
  });
  appStore.dispatch(userActions.updateUser({ requireNewName: false }));
}

/** Turns the answers into an account, or into the missing parts of one. */
export async function finishRegistration() {
  const { tempUser } = appStore.getState();
  const { userId = '', token = '' } = tempUser;
  if (isMember()) await completeAccount(tempUser);
  else await accountActions.loginNewUserWithToken(userId, token);
  appStore.dispatch(tempUserActions.clearTempUser());
}
