/*
 * Shows a row with the number of requests that have no day, and opens their list when pressed. The
 * list there has a filter of its own, so the agenda's filter is copied to it first, and the group
 * is passed along in the route.
 */
import { StyleSheet, View } from 'react-native';

import { useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { Icons } from '@/Interface/Icons';
import { ListItem } from '@/Interface/ListItem';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { useRequestFilter } from '../slices';

/** Leads from the agenda to the requests that have no day. */
export function UnscheduledLink({ count }: { count: number }) {
  const { groupId } = useRouteParams<'Requests'>();
  const [filter] = useRequestFilter('scheduledRequests');
  // Only the setter is needed: the other list's current filter is overwritten on each press,
  // whatever it was.
  const [, setFilter] = useRequestFilter('unscheduledRequests');

  function open() {
    // They are the ones that were counted here.
    setFilter(filter);
    void Navigate.to('RequestsUnscheduled', { groupId });
  }

  // The badge is left out at zero, but the row stays and can still be pressed. Zero is also what
  // useAgenda starts with before the first count arrives.
  return (
    <ListItem
      variant="Table"
      border={{ bottom: true }}
      leftComponent={<Icons.Shuffle />}
      rightComponent={
        <View style={styles.end}>
          {count > 0 && <Badge variant="Push" size="L" value={count} />}
          <Icons.Arrow direction="Right" color="ActionBlue" />
        </View>
      }
      onPress={open}
      style={styles.row}
    >
      <Typography variant="Labels">{__('system.unscheduled')}</Typography>
      <Typography variant="SmallDescription" color="SecondaryGrey">
        {__('system.unscheduled_description')}
      </Typography>
    </ListItem>
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: 12 },
  end: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
