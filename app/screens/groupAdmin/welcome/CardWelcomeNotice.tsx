import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Card, CardHeader } from '@/Interface/Card';
import { Illustration } from '@/Interface/Illustrations';
import { ReadMore } from '@/Interface/ReadMore';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { placeName, type WelcomePlace, welcomePostOf } from './welcomePost';

/** A welcome post as newcomers get to know it. */
export function CardWelcomeNotice(place: WelcomePlace) {
  const { text, sender } = welcomePostOf(place);
  const role = place.unit ? __('system.unit_admin') : __('system.group_owner');

  return (
    <Card>
      <ReadMore variant="Description" numberOfLines={5} moreLabel={__('system.read_more_long')}>
        {text}
      </ReadMore>
      <CardHeader leftComponent={<Avatar user={sender} size={40} />} style={styles.signature}>
        <Typography variant="DescriptionBold">{displayName(sender)}</Typography>
        <Typography variant="SmallDescription" color="SecondaryGrey" numberOfLines={3}>
          {`${role} • ${placeName(place)}`}
        </Typography>
      </CardHeader>
      <View style={styles.corner}>
        {place.unit ? (
          <Illustration.WavingHandYellow style={styles.yellowHand} />
        ) : (
          <Illustration.WavingHandDots style={styles.dottedHand} />
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  signature: { marginTop: 16, paddingRight: 76 },
  corner: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    width: 100,
    height: 100,
    overflow: 'hidden',
    borderBottomRightRadius: 16,
    pointerEvents: 'none',
  },
  yellowHand: { right: -6, bottom: -6 },
  dottedHand: { right: -15, bottom: -15 },
});
