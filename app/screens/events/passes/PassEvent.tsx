/*
 * Sets an event's start, name and place under each other as lines of text, for PassCard to put
 * below the code.
 */
import type { EventRecord } from '@protocol';

import { Typography } from '@/Interface/Typography';
import { formatWithoutYear, parseLocationLabel } from '@/utils';

/** When, what and where, as it stands on a pass. */
export function PassEvent({ event: { startDate, name, location } }: { event: EventRecord }) {
  // An empty label drops the whole line. `!!` turns it into false first, because React Native
  // doesn't take a bare string outside a Text.
  const place = parseLocationLabel(location);
  return (
    <>
      <Typography variant="Description" color="Error">
        {formatWithoutYear(startDate, 'llll')}
      </Typography>
      <Typography variant="HeaderS" numberOfLines={2}>
        {name}
      </Typography>
      {!!place && (
        <Typography variant="Small" color="SecondaryGrey" numberOfLines={2}>
          {place}
        </Typography>
      )}
    </>
  );
}
