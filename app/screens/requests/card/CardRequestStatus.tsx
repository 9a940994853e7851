/*
 * Turns the offers in a request's summary into a column of chips. offersOf finds them in the
 * server's tree, those without a label are dropped, and the status of each of the others picks its
 * colour and symbol. The words come from the server as they are.
 */
import type { ServerComposition } from '@protocol';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { VerboseLog } from '@/core/base/VerboseLog';
import { Label, type LabelVariant } from '@/Interface/Label';
import { TouchablePush } from '@/Interface/Pressable';
import { Navigate } from '@/navigation';

import { offersOf } from './summary';

/**
 * Keyed by the offer's status. One that is missing here gives no chip, only a warning in the log.
 */
const chips: Partial<Record<string, { variant: LabelVariant; symbol: string }>> = {
  'in-dialog': { variant: 'WarningTint', symbol: '💬' },
  agreed: { variant: 'SuccessTint', symbol: '🤝' },
  pending: { variant: 'Grey', symbol: '🤝' },
  expired: { variant: 'Error', symbol: '⌛️' },
  duration: { variant: 'BlueTint', symbol: '⏱️' },
};

/** The state of the offers on a help request, a chip each. */
export function CardRequestStatus({ statusSummary }: { statusSummary?: ServerComposition }) {
  const offers = offersOf(statusSummary).filter(({ attributes }) => attributes?.label);
  // An empty View would still take up the card's gap and its own margin.
  if (offers.length === 0) return null;

  return (
    <View style={styles.chips}>
      {offers.map(({ attributes }, index) => (
        <OfferChip key={index} {...attributes} />
      ))}
    </View>
  );
}

function OfferChip({ status, label, href }: Record<string, unknown>) {
  const chip = chips[String(status)];
  // As an effect the warning comes once for a status, not at each render; it stands before the
  // early return because hooks may not be skipped.
  useEffect(() => {
    if (!chip) VerboseLog.warn('CardRequest', `Unsupported offer status ${String(status)}`);
  }, [chip, status]);
  if (!chip) return null;

  // Without an href the chip is neither announced as a link nor given anything to open.
  return (
    <TouchablePush
      role={href ? 'link' : undefined}
      onPress={href ? () => Navigate.openUrl(String(href)) : undefined}
      style={styles.chip}
    >
      <Label size="Small" variant={chip.variant}>{`${chip.symbol} ${String(label)}`}</Label>
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  chips: { alignItems: 'flex-start', gap: 6, marginTop: 4 },
  chip: { maxWidth: '100%', borderRadius: 12 },
});
