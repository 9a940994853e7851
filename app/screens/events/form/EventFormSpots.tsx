/*
 * Two number fields: the places an event has and the passes one person may take. Both open a wheel
 * of choices, and the range of the second depends on the value of the first.
 */
import { __, __markup } from '@/i18n';
import { FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { TypographyMarkup } from '@/Interface/Typography';
import { WheelDrawer } from '@/Interface/WheelPicker';

import type { EventFormProps } from './useEventForm';

/**
 * Stored in spots itself, so it must be told apart before any arithmetic.
 */
const UNLIMITED = -1;
const MOST_SPOTS = 999;
const MOST_TICKETS = 10;

/**
 * Counts from 1, so zero cannot be picked: numbersTo(3) gives 1, 2 and 3.
 */
const numbersTo = (last: number) =>
  Array.from({ length: last }, (_, index) => ({ value: index + 1, label: String(index + 1) }));

/** How many people can come. */
export function EventFormSpots({ event }: EventFormProps) {
  const { spots } = event.form;
  return (
    <FormItemChoice
      label={__('events.create_wizard.allocations.title')}
      leftComponent={<Icons.MultipleUsers />}
      title={__('events.create_wizard.spots.label')}
      subtitle={spots === UNLIMITED ? __('system.unlimited') : String(spots)}
      drawer={<SpotsDrawer event={event} />}
    />
  );
}

/**
 * "Unlimited" comes first on the wheel, ahead of 1 to 999.
 */
const SpotsDrawer = ({ event }: EventFormProps) => (
  <WheelDrawer
    title={__('events.create_wizard.spots.label')}
    data={[{ value: UNLIMITED, label: __('system.unlimited') }, ...numbersTo(MOST_SPOTS)]}
    value={event.form.spots}
    onChoose={(spots) => event.change({ spots })}
  />
);

/** How many passes one person can take. */
export function EventFormMaximumSpots({ event }: EventFormProps) {
  // The wheel for passes stops at the smaller of the places and ten: 4 places give 1 to 4, 250
  // give 1 to 10. Unlimited is handled first, because the minimum of -1 and 10 would be -1 and
  // leave the wheel empty.
  const { spots, maxTickets } = event.form;
  const title = __('events.create_wizard.maximum_spots.label');
  return (
    <FormItemChoice
      leftComponent={<Icons.Ticket />}
      title={title}
      subtitle={
        <TypographyMarkup
          tags={{
            main: { variant: 'Description', color: 'SecondaryGrey' },
            b: { variant: 'DescriptionBold' },
          }}
        >
          {__markup('events.create_wizard.maximum_spots.value', { count: maxTickets })}
        </TypographyMarkup>
      }
      drawer={
        <WheelDrawer
          title={title}
          data={numbersTo(spots === UNLIMITED ? MOST_TICKETS : Math.min(spots, MOST_TICKETS))}
          value={maxTickets}
          onChoose={(chosen) => event.change({ maxTickets: chosen })}
        />
      }
    />
  );
}
