/*
 * Shows the place that the group search uses, as a row which opens GroupsSearchLocation. It only
 * reads the slice: the new place is written by that screen, and the row follows.
 */
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ListItem } from '@/Interface/ListItem';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { groupsDiscover } from '../slices';

/** From here on, a place is named by its first two parts on a line each. */
const LONG_LABEL = 36;

/** Tells where the search looks, and leads to another place. */
export function PlaceRow() {
  const place = groupsDiscover.useSelector(({ locationData }) => locationData);
  const label = place?.description ?? '';
  // "Lyon, France" has 12 characters and stays whole as name. "Saint-Rémy-de-Provence,
  // Bouches-du-Rhône, France" is over the limit, so it splits into name and region, and the
  // country is dropped. With no place the label is empty, and so is name, which is why the
  // fallback to everywhere below uses || and not ??.
  const [name, region] = label.length < LONG_LABEL ? [label] : label.split(', ');
  return (
    <ListItem
      variant="Table"
      border={{ bottom: true }}
      leftComponent={place ? <Icons.MapPin /> : <Icons.Tuvo />}
      rightComponent={<Icons.Arrow direction="Right" color="ActionBlue" />}
      onPress={() => Navigate.to('GroupsSearchLocation')}
      style={styles.row}
    >
      <Typography color="SecondaryGrey">
        {`${__('system.search_in')} `}
        <Typography variant="DescriptionBold" color="ActionBlue">
          {name || __('system.everywhere')}
        </Typography>
      </Typography>
      {!!region && (
        <Typography variant="Mini" color="SecondaryGrey">
          {region}
        </Typography>
      )}
    </ListItem>
  );
}

const styles = StyleSheet.create({ row: { marginBottom: 16 } });
