/*
 * Shows where an event takes place, in one of two forms. An address that identifyMeetingProvider
 * recognises becomes the provider's name with a link; other locations become a name, a second line
 * and, where there are coordinates, a button for the maps app and a still map in the footer. The
 * map measures its own width first and derives the region it covers from that.
 */
import type { MongoLocation } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useLayout } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { openInMaps, PlaceMap } from '@/Interface/Map';
import { TouchablePush } from '@/Interface/Pressable';
import { SurfaceSection } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';
import { External } from '@/navigation';
import { identifyMeetingProvider, parseLocationLabel } from '@/utils';

import { EventPin } from '../map/EventPin';

/** Where to go: the address of an online meeting, or a place with its map. */
export function EventLocation({ location }: { location: MongoLocation }) {
  const meeting = identifyMeetingProvider(location.formattedAddress);
  if (meeting) {
    return (
      <SurfaceSection leftComponent={<Icons.OnlineMeeting />}>
        <Typography variant="HeaderS">{meeting.provider}</Typography>
        <TouchablePush
          role="link"
          variant="Transparent"
          onPress={() => External.url(meeting.url)}
          style={styles.link}
        >
          <Typography variant="DescriptionSemibold" color="ActionBlue">
            {meeting.url}
          </Typography>
        </TouchablePush>
      </SurfaceSection>
    );
  }

  // For a label "Hall, Main Street 1, Springfield" the name is "Hall". A custom location keeps
  // "Main Street 1, Springfield" as its second line, any other just "Main Street 1".
  const [name, ...more] = parseLocationLabel(location).split(', ');
  // A found address ends with its country, which nobody needs.
  const rest = location.custom ? more.join(', ') : more[0];
  // The pair holds the longitude first. Without a point both are undefined, and neither the map
  // nor the button is drawn.
  const [longitude, latitude] = location.point?.coordinates ?? [];
  if (!name && !longitude) return null;
  return (
    <SurfaceSection
      leftComponent={<Icons.MapPin />}
      footer={!!longitude && !!latitude && <SmallMap label={name} {...{ longitude, latitude }} />}
      style={styles.section}
    >
      <Typography variant="HeaderS">{name}</Typography>
      {!!rest && <Typography>{rest}</Typography>}
      {longitude !== undefined && (
        <Button
          size="Small"
          variant="Transparent"
          leftComponent={<Icons.ExternalLink />}
          onPress={() => openInMaps(location)}
          style={styles.open}
        >
          {__('system.open_in_maps')}
        </Button>
      )}
    </SurfaceSection>
  );
}

/**
 * Shared by the style and the region's proportions, which must agree.
 */
const MAP_HEIGHT = 194;
/**
 * Degrees of latitude from the map's lower to its upper edge.
 */
const LATITUDES = 0.00425;

interface SmallMapProps {
  label?: string;
  latitude: number;
  longitude: number;
}

/** The place's surroundings, at the same scale whatever the width. */
function SmallMap({ label = '', ...point }: SmallMapProps) {
  // The longitude span depends on the width, so the map waits until that is above zero. Degrees
  // per point then stay equal: at a width of 388, twice MAP_HEIGHT, the span is 0.0085, twice
  // LATITUDES.
  const { width, onLayout } = useLayout();
  return (
    <View onLayout={onLayout} style={styles.map}>
      {width > 0 && (
        <PlaceMap
          still
          label={label}
          point={point}
          pin={<EventPin />}
          region={{
            ...point,
            latitudeDelta: LATITUDES,
            longitudeDelta: (LATITUDES * width) / MAP_HEIGHT,
          }}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { overflow: 'hidden' },
  link: { alignSelf: 'flex-start' },
  open: { alignSelf: 'flex-start', marginTop: 4, marginLeft: -12 },
  map: { height: MAP_HEIGHT },
});
