/*
 * Offers two links, units or a group, and hands the chosen variant to the parent through onChoose.
 * It neither stores the choice nor navigates; the parent does both, in that order.
 */
import { Tracking, useTrackingWhenFocused } from '@/api';
import { useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { FormItemLink } from '@/Interface/Form';
import { Picture } from '@/Interface/Illustrations';
import { Typography } from '@/Interface/Typography';
import { WizardGreeting } from '@/Interface/Wizard';

import type { NoticeVariant } from './draft';
import { writingHand } from './writingHand';

/** The first step: to a group, or straight to units? */
export function NoticeCreateVariant({ onChoose }: { onChoose: (variant: NoticeVariant) => void }) {
  // The inset is added to the padding below, not used in place of it: an inset of 34 gives 50, and
  // none gives 16.
  const { bottom } = useSafeAreaInsets();
  // The second step reports the same event with WritePost, so the step value is what tells the two
  // views apart.
  useTrackingWhenFocused(() => Tracking.NewPostViewed({ step: 'SelectVariant' }));

  return (
    <WizardGreeting
      tip={__('notices.create_wizard.variant_tip')}
      drawing={<Picture drawing={writingHand} width="100%" height="100%" />}
      style={{ paddingBottom: bottom + 16 }}
    >
      <FormItemLink
        margin="Small"
        label={__('notices.create_wizard.variant.title')}
        onPress={() => onChoose('MembersInUnit')}
      >
        <Typography variant="Labels">{__('notices.create_wizard.variant.unit')}</Typography>
      </FormItemLink>
      <FormItemLink margin="Small" onPress={() => onChoose('MembersInGroup')}>
        <Typography variant="Labels">{__('notices.create_wizard.variant.group')}</Typography>
      </FormItemLink>
    </WizardGreeting>
  );
}
