import type { EventRecord } from '@protocol';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type Svg from 'react-native-svg';

import { ErrorAlert, Tracking, useTrackingWhenFocused } from '@/api';
import { sharePicture } from '@/core/base/sharePicture';
import { useDimensions, useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { GroupInviteMemberRecruitmentLinkAction as ShareAction } from '@/Interface/Button';
import { Tuvo } from '@/Interface/Illustrations';
import { ActivitySpinner } from '@/Interface/Loading';
import { ActionDrawer } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { QRCode } from '@/Interface/QRCode';
import { palette } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { External } from '@/navigation';

const WIDEST = 420;
/** Of the picture that is shared. */
const PICTURE = { width: 1024, height: 1024 };

/** The ways to pass an event's address on. */
export function EventShareDrawer({ event }: { event: EventRecord }) {
  const { _id, name, canonical, groups } = event;
  useTrackingWhenFocused(() => Tracking.ShareEventViewed({ eventId: _id }), [_id]);
  const { width } = useDimensions();
  const size = Math.min(width, WIDEST) - 56;
  const symbol = size * 0.2;

  const code = useRef<Svg>(null);
  const [processing, run] = useProcessing();
  const share = () =>
    void run(async () => {
      const data = await new Promise<string>((resolve) =>
        code.current?.toDataURL(resolve, PICTURE),
      );
      await sharePicture('QR.png', data);
    }, ErrorAlert);

  return (
    <ActionDrawer>
      <View style={styles.content}>
        {!groups.some(({ canRequestToJoin }) => canRequestToJoin) && (
          <TipBubble
            variant="Warning"
            icon="Warning"
            header={__('events.details.share_private_warning.title')}
          >
            {__('events.details.share_private_warning.body')}
          </TipBubble>
        )}
        <View style={styles.ways}>
          <ShareAction type="QRCODE" processing={processing} onPress={share} />
          <ShareAction
            type="MAIL"
            onPress={() => External.email({ subject: name, body: canonical })}
          />
          <ShareAction type="MESSAGE" onPress={() => External.sms({ body: canonical })} />
          <ShareAction type="CLIPBOARD" onPress={() => External.clipboard(canonical)} />
        </View>
        <TouchablePush
          scale={0.98}
          aria-label={__('system.share_save_qr_code')}
          onPress={share}
          style={styles.card}
        >
          <View style={processing && styles.dimmed}>
            <QRCode
              ref={code}
              value={canonical}
              size={size}
              level="H"
              includeMargin
              fgColor={palette.AlmostBlack}
              imageSettings={{ width: symbol, height: symbol, excavate: true }}
            >
              <Tuvo noTypography />
            </QRCode>
          </View>
          {processing && <ActivitySpinner size="large" style={styles.spinner} />}
        </TouchablePush>
        <TouchablePush variant="Transparent" onPress={share}>
          <Typography variant="DescriptionSemibold" color="ActionBlue">
            {__('system.share_save_qr_code')}
          </Typography>
        </TouchablePush>
        <Typography variant="Mini" color="SecondaryGrey" style={styles.centred}>
          {__('system.qr_code_usage')}
        </Typography>
      </View>
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  ways: { flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'stretch' },
  card: { overflow: 'hidden', borderRadius: 12, backgroundColor: palette.White },
  dimmed: { opacity: 0.2 },
  spinner: { position: 'absolute', inset: 0 },
  centred: { textAlign: 'center' },
});
