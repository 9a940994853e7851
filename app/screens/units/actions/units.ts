import type { UploadedImage } from '@protocol';
import { ErrorCode } from '@protocol/constants';

import {
  type ActionFields,
  Cloudinary,
  errorCode,
  logFailure,
  runAction,
  serverClient,
} from '@/api';
import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';

/** A picture on the device, a stored one, null for none, or nothing for no change. */
type Picture = string | UploadedImage | null | undefined;

interface UnitChange {
  name?: string;
  description?: string;
  avatar?: Picture;
  coverImage?: Picture;
  coverMeta?: UploadedImage['meta'];
  /** "" removes the membership terms. */
  terms?: string;
}

const upload = async (picture: Picture) =>
  picture ? Cloudinary.upload(picture) : picture === null ? null : undefined;

/** Says a failure and goes on: the unit is there, and its logo can be added later. */
async function storeLogo(teamId: string, path: string) {
  try {
    const avatar = await Cloudinary.upload(path);
    await serverClient.call('admin.teams.update', teamId, { avatar });
  } catch (failure) {
    logFailure('Units', 'A new unit stands without its logo', failure);
    Snackbar.add({ body: __('units.server_actions.update.error_image'), variant: 'Error' });
  }
}

/** Changes to the unit itself. */
export const unitActions = {
  /** Resolves with the new unit's id. It stands also when its picture could not be stored. */
  createFromOrganization: (
    seed: string,
    { avatar, ...fields }: ActionFields<'v2:teams.create', never> & { avatar?: string },
  ) =>
    runAction({
      async call() {
        const teamId = await serverClient.create(seed, 'v2:teams.create', fields);
        if (avatar) await storeLogo(teamId, avatar);
        return teamId;
      },
      success: __('units.server_actions.create.success'),
      error: __('units.server_actions.create.error'),
      reload: ['Home.Feed', 'Units.List.Admin'],
    }),

  async update(teamId: string, { terms, coverMeta, ...change }: UnitChange) {
    await runAction({
      async call() {
        const [avatar, cover] = await Promise.all([
          upload(change.avatar),
          upload(change.coverImage),
        ]);
        const coverImage = cover && { ...cover, meta: coverMeta };
        await serverClient.call('admin.teams.update', teamId, { ...change, avatar, coverImage });
      },
      success: __('units.server_actions.update.success'),
      error: __('units.server_actions.update.error'),
      reload: ['Units.List.Admin'],
    });
    if (terms === undefined) return;
    await runAction({
      call: () => serverClient.call('team.updateAgreement', { teamId, customAgreement: terms }),
      error: __('units.server_actions.update_terms.error'),
    });
  },

  /** Rejects with a conflict when that version of the terms is no longer the present one. */
  acceptAgreement: (teamId: string, customAgreementVersion: string) =>
    runAction({
      call: () => serverClient.call('team.acceptAgreement', { teamId, customAgreementVersion }),
      success: __('units.server_actions.accept_agreement.success'),
      error: (failure) =>
        Snackbar.add({
          variant: 'Error',
          body: __(
            errorCode(failure) === ErrorCode.CONFLICT
              ? 'units.server_actions.accept_agreement.changed'
              : 'units.server_actions.accept_agreement.error',
          ),
        }),
      reload: ['Home.Feed'],
    }),

  leave: (teamId: string) =>
    runAction({
      confirm: {
        title: __('units.server_actions.leave.confirm_title'),
        body: __('units.server_actions.leave.confirm_description'),
        action: __('system.leave'),
      },
      call: () => serverClient.call('v2:teams.leave', { teamId }),
      success: __('units.server_actions.leave.success'),
      error: __('units.server_actions.leave.error'),
      reload: ['Home.Feed'],
    }),
};
