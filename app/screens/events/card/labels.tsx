/*
 * Makes the small labels on an event's cover, for free spots and for repetition. The wording and
 * colour of the spots come from a plain function without rendering, so the cards' spoken label can
 * use the same text.
 */
import type { EventRecord } from '@protocol';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Label, type LabelProps, type LabelVariant } from '@/Interface/Label';

type Look = Pick<LabelProps, 'size' | 'style'>;
type Spots = Partial<Pick<EventRecord, 'isCancelled' | 'seats' | 'participantCount'>>;

/** How much room is left, in a colour that grows more urgent as it runs out. */
export function describeSpots({ isCancelled, seats: spots = 0, participantCount = 0 }: Spots): {
  variant: LabelVariant;
  text: string;
} {
  // The order of the checks matters. Cancelled beats everything, and seats below 1, missing ones
  // included, mean no limit whatever the count. With 5 seats, 3 participants leave 2 in ErrorTint,
  // and 6 give -1, which reads as full. 20 seats with 12 taken leave 8, in WarningTint.
  const count = spots - participantCount;
  if (isCancelled) return { variant: 'ErrorTint', text: __('events.details.cancelled') };
  if (spots < 1) return { variant: 'Success', text: __('events.details.unlimited_spots') };
  if (count <= 0) return { variant: 'Error', text: __('events.details.no_more_spots') };

  const text = __('events.details.spots_left_of', { count, spots });
  if (count <= 5) return { variant: 'ErrorTint', text };
  return { variant: count <= 10 ? 'WarningTint' : 'SuccessTint', text };
}

export function CardEventSpots({ size = 'Small', style, ...spots }: Look & Spots) {
  const { variant, text } = describeSpots(spots);
  return <Label {...{ size, variant, style }}>{text}</Label>;
}

/** Daily and yearly events don't count. */
export const isRecurring = (repeat?: EventRecord['repeat']) =>
  /WEEKLY|MONTHLY/.test(repeat?.frequency ?? '');

export function CardEventRecurring({
  repeat,
  size = 'Small',
  style,
}: Look & Partial<Pick<EventRecord, 'repeat'>>) {
  if (!isRecurring(repeat)) return null;
  return (
    <Label variant="BlueTint" leftComponent={<Icons.Repeat />} {...{ size, style }}>
      {__('events.details.recurring')}
    </Label>
  );
}
