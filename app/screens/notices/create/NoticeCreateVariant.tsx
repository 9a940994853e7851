import { StyleSheet, View } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { FormItemLink } from '@/Interface/Form';
import { Picture } from '@/Interface/Illustrations';
import { PrioritizedDivider } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';

import type { NoticeVariant } from './draft';
import { writingHand } from './writingHand';

/** The first step: to a group, or straight to units? */
export function NoticeCreateVariant({ onChoose }: { onChoose: (variant: NoticeVariant) => void }) {
  const { bottom } = useSafeAreaInsets();
  useTrackingWhenFocused(() => Tracking.NewPostViewed({ step: 'SelectVariant' }));

  return (
    <PrioritizedDivider
      priority="Lower"
      minUpperComponentHeight={240}
      upperComponent={
        <View style={styles.decor}>
          <TalkBubble style={styles.tip}>
            <Typography>{__('notices.create_wizard.variant_tip')}</Typography>
          </TalkBubble>
          <View style={styles.drawing}>
            <Picture drawing={writingHand} width="100%" height="100%" />
          </View>
        </View>
      }
      lowerComponent={
        <View style={{ paddingBottom: bottom + 16 }}>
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
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  decor: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, paddingTop: 24 },
  tip: { width: 220, flexShrink: 0 },
  drawing: { flex: 1, width: '85%', maxHeight: 289 },
});
