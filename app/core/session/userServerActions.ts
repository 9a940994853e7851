/*
 * Changes the user on the server first and in the store only after the server has answered, so a
 * refused call leaves the store as it was. For a profile, the picture and the other fields are two
 * separate calls, made one after the other, and each writes its own result to the store. A failed
 * server call is shown as an alert and then passed on to the caller.
 */
import type { MethodArgs } from '@protocol';

import { Cloudinary, discardPicture, ErrorAlert, promiseOnline, serverClient } from '@/api';
import { appStore, Snackbar, userActions } from '@/core/store';
import { __ } from '@/i18n';

import { failAsIs } from './failures';

type Picture = Parameters<typeof Cloudinary.upload>[0];
type Fields = Omit<MethodArgs<'user.settings'>[0], 'agreeToTerms'>;

/** What is left out stays as it is; null removes the picture, the bio or the place. */
export type UserUpdate = Fields & { avatar?: Picture | null };

function reportAndFail(error: unknown): never {
  ErrorAlert(error);
  return failAsIs(error);
}

export const agreeNewTerms = () =>
  promiseOnline(async () => {
    const answer = await serverClient
      .call('user.settings', { agreeToTerms: true })
      .catch(reportAndFail);
    appStore.dispatch(userActions.updateUser({ requireAcceptTerms: false }));
    return answer;
  });

async function savePicture(picture: Picture | null) {
  const avatar = await (picture === null
    ? null
    : Cloudinary.upload(picture).catch((error) => {
        Snackbar.add({ body: __('system.unable_to_upload_image'), variant: 'Error' });
        // Thrown on so that the server call below is skipped and the stored avatar stays.
        throw error;
      }));
  await serverClient.call('user.updateAvatar', avatar).catch(reportAndFail);
  appStore.dispatch(userActions.updateUser({ avatar }));
}

async function saveFields({ location: given, ...rest }: Fields) {
  // An empty object becomes undefined, which leaves the place alone; null passes through and
  // removes it.
  const location = given && Object.keys(given).length === 0 ? undefined : given;
  const answer = await serverClient
    .call('user.settings', { ...rest, location }, appStore.getState().user?._id)
    .catch(reportAndFail);

  // Read only after the answer, so the merge starts from the user as it is now, not as it was
  // before the wait.
  const { user } = appStore.getState();
  const { firstname = user?.firstname, lastname = user?.lastname, bio } = rest;
  // The old data comes first, so { bio: 'Baker' } keeps place and skills. A bio of null is stored
  // as '', a location of null stays null.
  const userData = {
    ...user?.userData,
    ...(location !== undefined && { location }),
    ...(bio !== undefined && { bio: bio ?? '' }),
  };
  appStore.dispatch(userActions.updateUser({ firstname, lastname, userData }));
  return answer;
}

/** Saves the own profile. A picture that fails rejects it, but the other fields are still saved. */
export const update = ({ avatar, ...fields }: UserUpdate) =>
  promiseOnline(async () => {
    const picture = avatar === undefined ? undefined : savePicture(avatar);
    // Waits for the picture but swallows its failure here, so the fields are saved either way. The
    // same promise is awaited again below, and there the failure rejects the update.
    await picture?.catch(() => undefined);
    const answer = await saveFields(fields);
    await picture;
    // Not before: the form keeps the picture for another try.
    if (typeof avatar === 'string') discardPicture(avatar);
    return answer;
  });
