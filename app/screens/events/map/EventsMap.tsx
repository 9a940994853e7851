/*
 * A full-screen map opens on a region known at once and moves to the person's position if that can
 * be found. Pressing a pin or cluster stores its events in `selected`, which marks the pin, opens
 * the cards and tells the map how much of it they cover. The map reports each region it shows, and
 * the update button reloads events for the latest one. The screen moves the map through its ref,
 * not by changing `region`.
 */
import type { EventRecord } from '@protocol';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { getCurrentPosition, Tracking, useTrackingWhenFocused, useUserCountry } from '@/api';
import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import { CountriesList, DEFAULT_ISO } from '@/Interface/Countries';
import { LightStatusBar, StackHeaderAction, StackHeaderBackButton } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { ClusterMap, type MapHandle } from '@/Interface/Map';
import { MainView } from '@/Interface/MainView';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { type ScreenProps, useHideTabBar, useLeave } from '@/navigation';
import { convertRegionToBox, type Coordinates, type Region, scaleRegion } from '@/utils';

import { EventPin } from './EventPin';
import { CARDS_HEIGHT, EventsMapCards } from './EventsMapCards';
import { type EventOnMap, useEventsOnMap } from './useEventsOnMap';

/** Keeps the white controls legible on any map. */
const shade = [0.75, 0.625, 0.45, 0.275, 0.1, 0].map((strength) => `rgba(0,0,0,${strength})`);

/**
 * A degree of latitude is about 111 km, so 0.4 shows some 44 km from north to south and 0.1 some
 * 11 km.
 */
const span = (degrees: number) => ({ latitudeDelta: degrees, longitudeDelta: degrees });

/** Around the person's home, else their country. */
function useFirstRegion(): Region {
  const country = useUserCountry();
  // Longitude comes first in the stored point. Without a location both are undefined, and the
  // country decides.
  const [longitude, latitude] = useUser()?.userData.location?.point?.coordinates ?? [];
  if (longitude && latitude) return { longitude, latitude, ...span(0.4) };
  const known = CountriesList.get(country)?.initialRegion;
  // The cast relies on the default country being in the list with a region; an entry without one
  // would leave the map with nowhere to start.
  return known ?? (CountriesList.get(DEFAULT_ISO)?.initialRegion as Region);
}

/** Coming events where they take place: all the person's, or those of one group. */
export function EventsMap({ route }: ScreenProps<'EventsMap'>) {
  const styles = useStyles(themed);
  const leave = useLeave();
  useHideTabBar();
  const country = useUserCountry();
  useTrackingWhenFocused(() => Tracking.EventMapViewed({ country }), [country]);

  const map = useRef<MapHandle>(null);
  // A ref and not state: the region changes as the map is moved, and nothing drawn here depends on
  // it. It is read when the update button is pressed.
  const region = useRef<Region>(null);
  const firstRegion = useFirstRegion();
  const { events, isLoading, hasFailed, reload } = useEventsOnMap(route.params?.groupId);
  // Holds the pressed events themselves, so the cards stay as they were even if a reload replaces
  // `events`.
  const [selected, setSelected] = useState<{ id: string; events: EventOnMap[] }>();
  const [position, setPosition] = useState<Coordinates>();

  // Asked for once, on mounting. The answer may come late or not at all, and until then the first
  // region stands. When it comes, it both marks the position and moves the map there.
  useEffect(() => {
    void getCurrentPosition({ explains: false }).then((found) => {
      if (!found) return;
      const here = { latitude: found.lat, longitude: found.lng };
      setPosition(here);
      map.current?.show({ ...here, ...span(0.1) });
    });
  }, []);

  // By now the map knows that the cards lie over it.
  useEffect(() => {
    // Only a lone event is centred. A cluster of three leaves two in `others`, and the map stays
    // where it is, as it does when the cards are closed and there is no event.
    const [event, ...others] = selected?.events ?? [];
    if (event && others.length === 0) map.current?.centre(event);
  }, [selected]);

  // `sort` works in place, so it is given a copy and the map's own array keeps its order. The
  // unary plus turns dates into numbers, which puts the earliest event first among the cards.
  const select = (id: string, pressed: EventOnMap[]) =>
    setSelected({ id, events: [...pressed].sort((a, b) => +a.startDate - +b.startDate) });

  // What comes later lies on top: the shade over the map, the header over the shade. Updating asks
  // for the shown region scaled by 1.2, which takes in a margin around the view; before the map
  // has reported a region, `reload` gets undefined. After a failure the same button shows an
  // alert, and pressing it tries again.
  return (
    <MainView>
      <ClusterMap
        ref={map}
        region={firstRegion}
        points={events}
        selected={selected?.id}
        position={position}
        covered={selected ? CARDS_HEIGHT : 0}
        renderPin={(event, isSelected) => (
          <EventPin selected={isSelected} isParticipant={event.isParticipant} />
        )}
        nameOf={(count, event?: EventRecord) =>
          event?.name ?? __('system.available_events', { value: count })
        }
        onSelect={select}
        onRegionChange={(shown) => (region.current = shown)}
      />
      <LightStatusBar />
      <LinearGradient colors={shade as [string, string, ...string[]]} style={styles.shade} />
      <View style={styles.header}>
        <StackHeaderBackButton icon="Close" scheme="White" variant="Large" onPress={leave} />
        <View style={styles.title}>
          <Typography role="heading" aria-level={1} variant="HeaderM" color="White">
            {__('nav.events')}
          </Typography>
          <Typography variant="Description" color="White">
            {__('events.coming_up')}
          </Typography>
        </View>
        <StackHeaderAction
          scheme="Transparent"
          aria-label={__('system.update')}
          processing={isLoading}
          onPress={() =>
            reload(
              region.current ? convertRegionToBox(scaleRegion(region.current, 1.2)) : undefined,
            )
          }
        >
          {hasFailed ? <Icons.Attention variant="Alert" /> : <Icons.Refresh />}
        </StackHeaderAction>
      </View>
      {selected && (
        <EventsMapCards events={selected.events} onClose={() => setSelected(undefined)} />
      )}
    </MainView>
  );
}

// The screen draws its own title and buttons over the map, so the navigator's header would be a
// second one.
EventsMap.navigationOptions = { headerShown: false, animation: 'fade' } as const;

/**
 * Both parts count from the top inset, so the controls stay clear of the status bar and the shade
 * reaches below them. The shade covers part of the map and must let touches through, hence
 * `pointerEvents`.
 */
const themed = createStyles(({ insets }) => ({
  shade: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: insets.top + 208,
    pointerEvents: 'none',
  },
  header: {
    position: 'absolute',
    top: insets.top + 16,
    right: 16,
    left: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
  },
  title: { flex: 1 },
}));
