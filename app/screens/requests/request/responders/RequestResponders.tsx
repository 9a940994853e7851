/*
 * Shows either the list of offers or, when the request holds none, an illustration with a text
 * from invite. The status line is made once for both cases.
 */
import type { RequestRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { Illustration } from '@/Interface/Illustrations';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';

import { describeOffers, invite } from './describeOffers';
import { OfferList } from './OfferList';

/** Who has answered, as far as the viewer may know. */
export function RequestResponders({ request }: { request: RequestRecord }) {
  const status = (
    <Surface style={styles.status}>
      <Typography variant="Description">{describeOffers(request)}</Typography>
    </Surface>
  );
  // The status is handed on rather than drawn here, because the list puts its actions above it.
  if (request.offers.length > 0) return <OfferList request={request} status={status} />;

  // Offers may still exist at this point: the count can be above zero while the list is empty, and
  // invite has a text for that.
  const { title, body } = invite(request);
  return (
    <View style={styles.tab}>
      {status}
      <View style={styles.empty}>
        <Illustration.Backpack width={160} height={100} />
        <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.centred}>
          {title}
        </Typography>
        <Typography variant="Description" color="SecondaryGrey" style={styles.centred}>
          {body}
        </Typography>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { gap: 16, paddingHorizontal: 16 },
  status: { padding: 16 },
  empty: { alignItems: 'center', gap: 8, paddingVertical: 16, paddingHorizontal: 16 },
  centred: { textAlign: 'center' },
});
