import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useProcessing } from '@/hooks';
import { __, __markup } from '@/i18n';
import { Button } from '@/Interface/Button';
import { FormItemSwitch } from '@/Interface/Form';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

interface InviteTermsDrawerProps {
  unitId: string;
  isOwner: boolean;
  /** Settles in any case; after a success it closes the drawer. */
  onAccept: () => Promise<unknown>;
}

/** The unit's terms must be accepted before the invitation can be. */
export function InviteTermsDrawer({ unitId, isOwner, onAccept }: InviteTermsDrawerProps) {
  const [hasAgreed, setAgreed] = useState(false);
  const [processing, run] = useProcessing();

  const accept = () =>
    run(async () => {
      Drawer.lock();
      await onAccept();
      Drawer.unlock();
    });

  return (
    <ActionDrawer
      skipCancel
      title={__('system.membership_terms')}
      footerAction={
        <>
          <Button
            variant="Primary"
            disabled={!hasAgreed}
            processing={processing}
            onPress={() => void accept()}
          >
            {isOwner ? __('groups.invite.owner_action') : __('system.join_group')}
          </Button>
          <Button variant="Cancel" disabled={processing} onPress={() => Drawer.close()}>
            {__('system.cancel')}
          </Button>
        </>
      }
    >
      <TypographyMarkup
        onLinkPress={() => !processing && void Navigate.to('GroupTeamAgreement', { _id: unitId })}
      >
        {__markup('onboarding.terms_drawer.header')}
      </TypographyMarkup>
      <View style={styles.switch}>
        <FormItemSwitch
          margin="Small"
          disabled={processing}
          value={hasAgreed}
          onChange={() => setAgreed(!hasAgreed)}
        >
          <Typography variant="Labels">{__('system.accept_terms')}</Typography>
        </FormItemSwitch>
      </View>
    </ActionDrawer>
  );
}

// As wide as the text: rows of forms bring a margin of their own.
const styles = StyleSheet.create({ switch: { marginTop: 8, marginHorizontal: -16 } });
