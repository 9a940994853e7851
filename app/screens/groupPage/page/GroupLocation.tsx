/*
 * Shows a group's address to people outside it, with a link that opens the place in a maps app.
 */
import type { GroupRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { openInMaps } from '@/Interface/Map';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { parseLocationLabel } from '@/utils';

/** Tells visitors where the group is. */
export function GroupLocation({ group: { isMember, location } }: { group: GroupRecord }) {
  // Members see no address here; they reach it by the details screen, which shows the location
  // whatever the membership.
  if (isMember || !location) return null;
  // A location may have a label but no point. The text then stands alone, because the link is
  // drawn only when there is a point to open.
  return (
    <View style={styles.block}>
      <Typography role="heading" aria-level={2} variant="HeaderS">
        {__('system.address')}
      </Typography>
      <Typography>{parseLocationLabel(location)}</Typography>
      {location.point && (
        <TouchablePush role="link" onPress={() => openInMaps(location)} style={styles.link}>
          <Typography variant="SmallDescription" color="ActionBlue">
            {__('system.open_in_maps')}
          </Typography>
          <Icons.ExternalLink color="ActionBlue" size={18} />
        </TouchablePush>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'flex-start', gap: 4, padding: 24 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, borderRadius: 4 },
});
