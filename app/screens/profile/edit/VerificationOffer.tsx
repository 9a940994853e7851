/*
 * Decides whether to offer a verification, and runs it for the user's groups. The cheap local
 * checks come first, and the list of groups is needed only if they pass.
 */
import { getLocales } from 'expo-localization';
import { StyleSheet } from 'react-native';

import { useMethod } from '@/api';
import { useSelector } from '@/core/store';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { useVerifyByIDPortenNorway } from '@/screens/onboarding';

/** Offers ID-porten to those in Norway who are in a group and not verified yet. */
export function VerificationOffer() {
  const isVerified = useSelector((state) => !!state.user?.verifyByIdPorten);
  // Goes by the region of the first locale on the device, not by the phone number or the address.
  // A device without a region counts as outside Norway.
  const skip = isVerified || getLocales()[0]?.regionCode?.toLowerCase() !== 'no';
  const { result } = useMethod('v2:groups.listForUser', {}, { skip });

  // Empty while the list is loading or if it failed, so the offer appears only once a group is
  // known.
  const groupIds = result?.items.map(({ _id }) => _id) ?? [];
  return skip || groupIds.length === 0 ? null : <Offer groupIds={groupIds} />;
}

/**
 * A component of its own, so that the verification hook runs only when there are groups to pass to
 * it.
 */
function Offer({ groupIds }: { groupIds: string[] }) {
  const { onVerify, processing } = useVerifyByIDPortenNorway({ groupIds });
  return (
    <TipBubble icon="Info" header={__('system.verification_available')} style={styles.tip}>
      <Typography variant="Description" color="SecondaryGrey">
        {__('groups.collaborator_settings.verify.verify_description_id_porten')}
      </Typography>
      <Button
        variant="Primary"
        leftComponent={<Icons.IdPorten />}
        processing={processing}
        onPress={onVerify}
        style={styles.button}
      >
        {__('system.link_account_with_id_porten')}
      </Button>
    </TipBubble>
  );
}

const styles = StyleSheet.create({
  tip: { margin: 16 },
  button: { marginTop: 16, paddingVertical: 8 },
});
