/*
 * Builds one query from a place's coordinates and label, then opens it in a map app. Android goes
 * straight to the second entry of `maps`; other platforms get a drawer with a row for each.
 */
import type { MongoLocation } from '@protocol';
import { Platform } from 'react-native';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { External } from '@/navigation';
import { parseLocationLabel } from '@/utils';

/**
 * Each address ends in `?` or `&`, so the query can follow directly. Android picks by index, so
 * the order matters.
 */
const maps = [
  { name: 'Apple maps', address: 'https://maps.apple.com/?' },
  { name: 'Google maps', address: 'https://www.google.com/maps?z=15&' },
] as const;

/** Shows a place in a map app. Where there are two, the person chooses. */
export function openInMaps(place: MongoLocation) {
  // The stored pair has longitude first, the query latitude first. Without a point nothing opens.
  const [longitude, latitude] = place.point?.coordinates ?? [];
  if (longitude === undefined) return;
  const query = `ll=${latitude},${longitude}&q=${encodeURIComponent(parseLocationLabel(place))}`;
  const open = (address: string) => External.url(address + query);
  if (Platform.OS === 'android') return open(maps[1].address);

  Drawer.open(
    <ActionDrawer title={__('system.open_in')}>
      {maps.map(({ name, address }) => (
        <ActionDrawerOption
          key={name}
          leftComponent={<Icons.ExternalLink color="ActionBlue" />}
          onPress={() => Drawer.close(() => open(address))}
        >
          {name}
        </ActionDrawerOption>
      ))}
    </ActionDrawer>,
  );
}
