/*
 * Holds the person at this step until they have proven who they are. A unit that requires Entra
 * gets only a warning, with no way on from here. Otherwise a button starts the ID-porten check,
 * and the footer's action goes on once it is done. Proof counts from either side: the callback of
 * the check, or the unit no longer asking for it.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { WIZARD_FOOTER_HEIGHT, WizardFooter, type WizardSteps } from '@/Interface/Wizard';
import { useVerifyByIDPortenNorway } from '@/screens/onboarding';

/**
 * Shared start of the translation keys below. They are put together at run time, so a search for a
 * whole key doesn't find them here.
 */
const TEXTS = 'groups.collaborator_settings.verify';

interface VerifyIdentityProps {
  group: GroupRecord;
  unit: GroupCollaboratorRecord;
  steps?: WizardSteps;
  onNext: () => void;
}

/** The unit takes only people who have proven who they are. */
export function VerifyIdentity({ group, unit, steps, onNext }: VerifyIdentityProps) {
  // Remembers the callback's word, so the person can go on at once even if the unit's record still
  // asks for the check.
  const [wasProven, setProven] = useState(false);
  // Set by pressing on too early. The error also needs the proof to be missing, so it disappears
  // by itself when the check succeeds.
  const [isMissed, setMissed] = useState(false);
  const { processing, onVerify } = useVerifyByIDPortenNorway({
    groupIds: [group._id],
    onVerified: () => setProven(true),
  });
  // A unit that asks for the check gives false until `onVerified` runs; one that doesn't ask gives
  // true from the start.
  const isVerified = wasProven || !unit.verifyByIdPortenRequired;

  // Proven by logging in with it, and so not here.
  if (unit.verifyByEntraRequired) {
    // There is no footer on this page, so `onNext` can't be reached. A unit that requires both
    // kinds of proof ends up here too, as this test comes first.
    return (
      <MainViewList contentContainerStyle={styles.content}>
        <TipBubble variant="Warning" icon="Warning" header={__(`${TEXTS}.dialog_title`)}>
          {__('groups.join.verification.entra_id', { account: group.account.name })}
        </TipBubble>
      </MainViewList>
    );
  }

  // Once verified, the button stays enabled for its look of success, but a press no longer starts
  // the check. The footer's button is never disabled either: pressed too early, it brings up the
  // error instead of moving on.
  return (
    <>
      <MainViewList contentContainerStyle={styles.content}>
        <TipBubble variant="Warning" icon="Warning" header={__(`${TEXTS}.dialog_title`)}>
          {__(`${TEXTS}.dialog_id_porten_body_joining`)}
        </TipBubble>
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {__(`${TEXTS}.verify_title_id_porten`)}
        </Typography>
        <Typography variant="Description" color="SecondaryGrey">
          {__(`${TEXTS}.verify_description_id_porten`)}
        </Typography>
        <Button
          variant={isVerified ? 'Success' : 'Primary'}
          leftComponent={isVerified ? <Icons.Checkmark /> : <Icons.IdPorten />}
          processing={processing}
          onPress={() => !isVerified && void onVerify()}
        >
          {__(`${TEXTS}.verify_action_id_porten`)}
        </Button>
        {isMissed && !isVerified && (
          <Typography role="alert" variant="Description" color="Error">
            {__(`${TEXTS}.error`)}
          </Typography>
        )}
      </MainViewList>
      <WizardFooter
        steps={steps}
        actionVariant="Next"
        onActionPress={() => (isVerified ? onNext() : setMissed(true))}
      />
    </>
  );
}

/**
 * The footer's height is added at the bottom so that the footer doesn't cover the end of the
 * content.
 */
const styles = StyleSheet.create({
  content: { gap: 16, padding: 16, paddingBottom: WIZARD_FOOTER_HEIGHT + 8 },
});
