/*
 * Puts the group's title beside its favourite button, with a button below that opens the group's
 * details.
 */
import type { GroupRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { CardGroupFavorite } from '@/screens/groups';

export function GroupHeader({ group: { _id, title, likedByUser } }: { group: GroupRecord }) {
  // The favourite button gets the id and the present state only, so it needs nothing else of the
  // group. The details screen likewise receives just the id and looks the record up itself.
  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <Typography role="heading" variant="HeaderL" style={styles.title}>
          {title}
        </Typography>
        <CardGroupFavorite groupId={_id} enabled={likedByUser} variant="Details" />
      </View>
      <Button
        size="Small"
        variant="Secondary"
        rightComponent={<Icons.Arrow direction="Right" />}
        onPress={() => Navigate.to('GroupAbout', { _id })}
        style={styles.more}
      >
        {__('system.see_group_details')}
      </Button>
    </View>
  );
}

/**
 * The title shrinks and wraps, so a long one leaves room for the favourite button beside it.
 */
const styles = StyleSheet.create({
  block: { gap: 16, padding: 24 },
  heading: { flexDirection: 'row', gap: 12 },
  title: { flexShrink: 1, minWidth: 0 },
  more: { alignSelf: 'flex-start' },
});
