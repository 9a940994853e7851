/*
 * Offers an address for sharing, as a card with its QR code and as a row of buttons.
 * `useCodePicture` holds the ref to the drawing and the busy flag, and both components get its
 * result, so a press on either one exports the same drawing and both show the progress. The card
 * has to be mounted with that same `picture`, since it fills the ref that `share` reads.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type Svg from 'react-native-svg';

import { ErrorAlert } from '@/api';
import { sharePicture } from '@/core/base/sharePicture';
import { useDimensions, useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { GroupInviteMemberRecruitmentLinkAction as ShareAction } from '@/Interface/Button';
import { Tuvo } from '@/Interface/Illustrations';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { palette } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { External } from '@/navigation';

import { QRCode } from './QRCode';

/**
 * Caps the window's width before the 56 for the sides come off, so the code is at most 364 wide.
 */
const WIDEST = 420;
/** Of the picture that is shared. */
const PICTURE = { width: 1024, height: 1024 };
/**
 * In milliseconds.
 */
const PATIENCE = 10_000;

/** Whoever draws the picture says nothing when it can't, so the wait needs an end. */
const draw = (code: Svg | null) =>
  new Promise<string>((resolve, reject) => {
    // This also ends the wait when `code` is null, as the line below then does nothing. After a
    // drawing has arrived the late rejection has no effect, because a promise settles only once.
    setTimeout(() => reject(new Error('The picture was not drawn')), PATIENCE);
    code?.toDataURL(resolve, PICTURE);
  });

/** The QR code of an address as a picture to share, for `ShareWays` and `QRCodeCard` together. */
export function useCodePicture() {
  const code = useRef<Svg>(null);
  const [processing, run] = useProcessing();
  // The ref is read when the task runs, not while rendering, when the card may not have filled it
  // yet.
  const share = () =>
    void run(async () => sharePicture('QR.png', await draw(code.current)), ErrorAlert);
  return { code, processing, share };
}

type CodePicture = ReturnType<typeof useCodePicture>;

interface ShareWaysProps {
  picture: CodePicture;
  /**
   * Goes to the clipboard as it stands, even when `body` gives mail and text message a longer
   * wording.
   */
  address: string;
  /** Of the mail. */
  subject: string;
  /** What mail and text message say; the bare address unless given. */
  body?: string;
}

/** The ways to pass an address on, in a row. */
export const ShareWays = ({ picture, address, subject, body = address }: ShareWaysProps) => (
  <View style={styles.ways}>
    <ShareAction type="QRCODE" processing={picture.processing} onPress={picture.share} />
    <ShareAction type="MAIL" onPress={() => External.email({ subject, body })} />
    <ShareAction type="MESSAGE" onPress={() => External.sms({ body })} />
    <ShareAction type="CLIPBOARD" onPress={() => External.clipboard(address)} />
  </View>
);

/** The address as a QR code. A press shares it. */
export function QRCodeCard({ picture, address }: { picture: CodePicture; address: string }) {
  const { code, processing, share } = picture;
  const { width } = useDimensions();
  // A window 390 wide gives a code of 334 and an image of 66.8; one 1024 wide gives 364 and 72.8.
  const size = Math.min(width, WIDEST) - 56;
  // A fifth of each side hides about 4% of the drawing's area. Those modules are cleared, so the
  // code relies on the error correction of level "H" to stay readable.
  const symbol = size * 0.2;

  // The dimming is on a View around the code, not in the SVG, so it is no part of the drawing that
  // is exported.
  return (
    <View style={styles.content}>
      <TouchablePush
        scale={0.98}
        aria-label={__('system.share_save_qr_code')}
        onPress={share}
        style={styles.card}
      >
        <View style={processing && styles.dimmed}>
          <QRCode
            ref={code}
            value={address}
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
  );
}

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'stretch' },
  content: { alignItems: 'center', gap: 16 },
  card: { overflow: 'hidden', borderRadius: 12, backgroundColor: palette.White },
  dimmed: { opacity: 0.2 },
  spinner: { position: 'absolute', inset: 0 },
  centred: { textAlign: 'center' },
});
