/*
 * Offers no check, ID-porten or Entra ID as the identity check for one unit and saves the pick
 * once it is confirmed. An option needs both its feature flag and an entry in the group's
 * enabledVerifications, but the check that is set now is shown in either case. A press goes
 * through choose and confirmForUnit to setCheck, whose callback calls updateCollaborator.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';

import { useFeatures, useUser } from '@/core/store';
import { __, __markup, escapeMarkup } from '@/i18n';
import { FormItemDescription } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { TypographyMarkup } from '@/Interface/Typography';
import { groupServerActions } from '@/screens/groups';
import { useVerifyByIDPortenNorway } from '@/screens/onboarding';

import { SettingChoice } from '../frame/rows';
import { useInstantSetting } from '../frame/useInstantSetting';
import { confirmForUnit } from './permissions';

/**
 * Shared by the markup texts below, so that they look alike.
 */
const note = { main: { variant: 'Description', color: 'SecondaryGrey' } } as const;

interface VerificationProps {
  group: GroupRecord;
  unit: GroupCollaboratorRecord;
}

/** Which identity check people must pass to come in through the unit. */
export function Verification({ group, unit }: VerificationProps) {
  // The hooks stand above the early return further down, since React needs the same hooks in the
  // same order on every render.
  const { ID_PORTEN, ENTRA_ID } = useFeatures();
  // About the user of the app, not the unit. Without it the ID-porten row is disabled and a hint
  // appears under it, whose link calls onVerify.
  const isVerified = !!useUser()?.verifyByIdPorten;
  const { onVerify } = useVerifyByIDPortenNorway({ groupIds: [group._id] });
  // The record keeps a list, but one choice is made here: the first entry counts and an empty list
  // reads as null. On the way back 'ID_PORTEN_NO' is sent as a list with that one entry and null
  // as an empty list, which replaces what was there with at most one check.
  const [check, setCheck] = useInstantSetting(unit.idVerifications[0] ?? null, (chosen) =>
    groupServerActions.updateCollaborator({
      groupId: group._id,
      unitId: unit.teamId,
      idVerifications: chosen ? [chosen] : [],
    }),
  );

  const { enabledVerifications, account } = group;
  // Without a flag or an enabled check there is nothing to choose between, so even the row for no
  // check is left out.
  if (!(ID_PORTEN || ENTRA_ID) || enabledVerifications.length === 0) return null;

  // Called on render with a value, it returns the handler for the press. The handler asks first
  // and sets the check only on a truthy answer, so after a refusal the selection stays where it
  // was.
  const choose = (chosen: typeof check) => async () =>
    (await confirmForUnit(__('system.confirm'))) && setCheck(chosen);
  // The rows below also appear for the current check. If ID_PORTEN is switched off while
  // 'ID_PORTEN_NO' is set, its row remains; otherwise no radio button would be selected.
  const offersIdPorten = ID_PORTEN && enabledVerifications.includes('ID_PORTEN_NO');
  const offersEntra = ENTRA_ID && enabledVerifications.includes('ENTRA_ID_PER_ACCOUNT');

  // The account's name is escaped for __markup, which reads tags, while the plain title takes it
  // as it is.
  return (
    <>
      <SettingChoice
        variant="RadioCheck"
        label={__('groups.collaborator_settings.verify.section_title')}
        subLabel={__('groups.collaborator_settings.verify.options_title')}
        leftComponent={<Icons.UserVerification />}
        title={__('groups.collaborator_settings.verify.option_none_title')}
        text={__('groups.collaborator_settings.verify.option_none_description')}
        value={!check}
        onChange={choose(null)}
      />
      {(offersIdPorten || check === 'ID_PORTEN_NO') && (
        <>
          <SettingChoice
            variant="RadioCheck"
            disabled={!isVerified}
            leftComponent={<Icons.IdPorten />}
            title={__('groups.collaborator_settings.verify.option_id_porten_title')}
            text={__('groups.collaborator_settings.verify.option_id_porten_description')}
            value={check === 'ID_PORTEN_NO'}
            onChange={choose('ID_PORTEN_NO')}
          />
          {!isVerified && (
            <FormItemDescription style={{ marginHorizontal: 24 }}>
              <TypographyMarkup
                tags={note}
                onLinkPress={() => void onVerify()}
                style={{ flexShrink: 1 }}
              >
                {__markup('groups.collaborator_settings.verify.id_porten_hint')}
              </TypographyMarkup>
            </FormItemDescription>
          )}
        </>
      )}
      {(offersEntra || check === 'ENTRA_ID_PER_ACCOUNT') && (
        <SettingChoice
          variant="RadioCheck"
          leftComponent={<Icons.MSLogo />}
          title={__('groups.collaborator_settings.verify.option_entra_id_title', {
            account: account.name,
          })}
          value={check === 'ENTRA_ID_PER_ACCOUNT'}
          onChange={choose('ENTRA_ID_PER_ACCOUNT')}
        >
          <TypographyMarkup tags={note}>
            {__markup('groups.collaborator_settings.verify.option_entra_id_description', {
              account: escapeMarkup(account.name),
            })}
          </TypographyMarkup>
        </SettingChoice>
      )}
    </>
  );
}
