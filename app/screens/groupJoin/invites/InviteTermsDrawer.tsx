import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useProcessing } from '@/hooks';
import { __, __markup } from '@/i18n';
import { FormItemSwitch } from '@/Interface/Form';
import { Drawer, QuestionDrawer } from '@/Interface/Overlays';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

interface InviteTermsDrawerProps {
  unitId: string;
  /** What accepting the invitation is called. */
  action: string;
  /** Settles in any case; after a success it closes the drawer. */
  onAccept: () => Promise<unknown>;
}

/** The unit's terms must be accepted before the invitation can be. */
export function InviteTermsDrawer({ unitId, action, onAccept }: InviteTermsDrawerProps) {
  const [hasAgreed, setAgreed] = useState(false);
  const [processing, run] = useProcessing();

  const accept = () =>
    run(async () => {
      Drawer.lock();
      await onAccept();
      Drawer.unlock();
    });

  return (
    <QuestionDrawer
      title={__('system.membership_terms')}
      action={action}
      disabled={!hasAgreed}
      processing={processing}
      onConfirm={() => void accept()}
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
    </QuestionDrawer>
  );
}

// As wide as the text: rows of forms bring a margin of their own.
const styles = StyleSheet.create({ switch: { marginTop: 8, marginHorizontal: -16 } });
