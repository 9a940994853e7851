/*
 * Draws a recruitment link as a card: a round cover, the organisation's avatar on its rim, and two
 * lines of naming below. The width is derived from the screen and shared with the placeholder and
 * with other users of `useCardWidth`, so that they match in size. The cover falls back to a
 * placeholder picture where the link has no image.
 */
import type { RecruitmentLinkRecord, UploadedImage } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useDimensions } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { ImageWithPreloader } from '@/Interface/Image';
import { CardPlaceholderImage } from '@/Interface/ListItem';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { scaleCloudinaryURI } from '@/utils';

/** Two cards fill a row. */
export const useCardWidth = () => (useDimensions().width - 48) / 2;

/**
 * Asks for a square of the given width. The rounding is left to the style of whoever shows it,
 * which needs a radius of half that width.
 */
export const roundPicture = ({ secure_url: uri }: UploadedImage, width: number) => ({
  uri: scaleCloudinaryURI({ uri, width, height: width }),
});

interface CardRecruitmentProps {
  link: RecruitmentLinkRecord;
  onPress: () => void;
}

/** A recruitment link as a round picture, with the organisation's at its rim. */
export function CardRecruitment({ link, onPress }: CardRecruitmentProps) {
  // Without a title the placeholder picture is made from the short URL, whereas the caption says
  // that the link is untitled.
  const { title, shortUrl, account, coverImage, color } = link;
  const { main } = useTheme();
  const width = useCardWidth();
  // The rim's point at 45° lies radius × (1 − √½) from the right and bottom edges. Half the logo
  // and its ring are taken off to get from that middle to the avatar's outer edge. For a width of
  // 180 this is 90 × 0.293 ≈ 26.4, less 20 and 4, so about 2.4. On narrow cards it can fall below
  // zero, and the avatar then sticks out a little.
  const radius = width / 2;
  // The middle of the small picture lies on the rim, halfway between the right and the bottom.
  const corner = radius * (1 - Math.SQRT1_2) - LOGO / 2 - RING;

  return (
    <TouchablePush scale={0.97} onPress={onPress} style={[styles.card, { width }]}>
      <View>
        <View
          style={{
            width,
            height: width,
            borderRadius: radius,
            overflow: 'hidden',
            backgroundColor: color,
          }}
        >
          {coverImage ? (
            <ImageWithPreloader
              source={roundPicture(coverImage, width)}
              style={StyleSheet.absoluteFill}
            />
          ) : (
            <CardPlaceholderImage title={title || shortUrl} />
          )}
        </View>
        <Avatar
          account={account}
          size={LOGO}
          border={main.backgroundColor}
          borderWidth={RING}
          style={{ position: 'absolute', right: corner, bottom: corner }}
        />
      </View>
      <Typography variant="Labels" numberOfLines={2} ellipsizeMode="middle" style={styles.centred}>
        {title || __('system.untitled')}
      </Typography>
      <Typography
        variant="SmallDescription"
        color="SecondaryGrey"
        numberOfLines={5}
        style={styles.centred}
      >
        {account.name}
      </Typography>
    </TouchablePush>
  );
}

/**
 * Takes its width and circle from the same measure as the card, so the picture keeps its place
 * when the link arrives.
 */
export function CardRecruitmentPlaceholder() {
  const width = useCardWidth();
  return (
    <PlaceholderContainer dark style={[styles.card, { width }]}>
      <Placeholder style={{ width, height: width, borderRadius: width / 2 }} />
      <Placeholder style={styles.line} />
    </PlaceholderContainer>
  );
}

/**
 * Declared below the component that reads it, which works because that happens on rendering, after
 * the module has loaded.
 */
const LOGO = 40;
const RING = 4;

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 4 },
  centred: { textAlign: 'center' },
  line: { width: '70%', height: 24, marginTop: 8 },
});
