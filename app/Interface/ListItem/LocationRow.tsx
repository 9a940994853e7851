/*
 * Shows places and online meetings as rows to choose from. `PlaceRow` takes one plain text,
 * decides which of the two it is and splits it into title and detail; `LocationRow` draws the
 * result with its state. The credit line is separate, and the caller places it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Icons } from '@/Interface/Icons';
import { ActivitySpinner } from '@/Interface/Loading';
import { Typography } from '@/Interface/Typography';
import { identifyMeetingProvider } from '@/utils';

import { ListItem } from './ListItem';

interface RowProps {
  selected?: boolean;
  processing?: boolean;
  /** Every row but a section's first has a line above it. */
  first?: boolean;
  onPress: () => void;
}

interface LocationRowProps extends RowProps {
  icon: ReactNode;
  title: string;
  detail?: string;
  /** The detail is a web address, whose ends say most. */
  isAddress?: boolean;
}

export function LocationRow({
  icon,
  title,
  detail,
  isAddress,
  selected,
  processing,
  first,
  onPress,
}: LocationRowProps) {
  // A chosen row has a checkmark and the others an arrow, but the spinner takes the place of
  // either while `processing` is true.
  const mark = selected ? (
    <Icons.Checkmark size={20} color="ActionBlue" />
  ) : (
    <Icons.Arrow direction="UpLeft" size={20} color="ActionBlue" />
  );
  return (
    <ListItem
      {...{ onPress, processing }}
      variant="Table"
      aria-current={selected}
      border={{ top: !first }}
      leftComponent={icon}
      rightComponent={processing ? <ActivitySpinner /> : mark}
    >
      <Typography variant="Labels">{title}</Typography>
      {!!detail && (
        <Typography
          variant="Mini"
          color="SecondaryGrey"
          {...(isAddress && { numberOfLines: 1, ellipsizeMode: 'middle' })}
        >
          {detail}
        </Typography>
      )}
    </ListItem>
  );
}

/** A place or an online meeting, whichever the text is. */
export function PlaceRow({ text, ...row }: RowProps & { text: string }) {
  // The meeting test comes first, since whatever it does not recognise is treated as a place.
  const meeting = identifyMeetingProvider(text);
  if (meeting) {
    return (
      <LocationRow
        {...row}
        icon={<Icons.OnlineMeeting />}
        title={meeting.provider}
        detail={meeting.url}
        isAddress
      />
    );
  }
  // The first part is the title and the rest the detail: "Town Hall, Main Street 1, Oslo" gives
  // "Town Hall" over "Main Street 1, Oslo". Empty parts are dropped, and an empty text leaves an
  // empty title and no detail line.
  const [title = '', ...rest] = text.split(', ').filter(Boolean);
  return <LocationRow {...row} icon={<Icons.MapPin />} title={title} detail={rest.join(', ')} />;
}

/** The place service's terms ask for this line, in these words, under its results. */
export function PlacesAttribution() {
  // The first words stand in braces because JSX would trim their closing space at the line's end.
  return (
    <Typography variant="Mini" color="SecondaryGrey" style={styles.attribution}>
      {'powered by '}
      <Typography variant="SmallDescriptionBold" color="SecondaryGrey">
        Google
      </Typography>
    </Typography>
  );
}

const styles = StyleSheet.create({ attribution: { padding: 16, textAlign: 'center' } });
