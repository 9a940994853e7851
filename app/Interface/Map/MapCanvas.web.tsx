/*
 * Draws a Leaflet map in the browser, with React content on it. Once the library has been fetched,
 * an effect draws the map into the frame and keeps both in state. From there a context hands them
 * to the markers, which put themselves on the map and render their children through portals. Moves
 * go out to the caller as regions, and the handle moves the map from outside.
 */
import type { Map as LeafletMap, Marker } from 'leaflet';
import {
  createContext,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';

import { appSettings } from '@/core/base/config';
import { latePart, useLatePart } from '@/core/base/latePart';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { TouchablePush } from '@/Interface/Pressable';
import { useLateFailure } from '@/Interface/States';
import { ShadowStrength } from '@/Interface/Surface';
import { palette, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import type { Coordinates, Region } from '@/utils';

import type { MapCanvasProps, MapMarkerProps } from './MapCanvas';

/** The library is fetched when the first map shows. */
const leaflet = latePart('the map', () => import('./leaflet.web'));

/**
 * Still true while the library is on its way; only a failed fetch makes it false.
 */
export const useHasMap = () => !useLatePart(leaflet).hasFailed;

interface Canvas {
  library: typeof import('./leaflet.web');
  map: LeafletMap;
}

/**
 * Undefined outside a drawn map, where a marker places nothing.
 */
const CanvasContext = createContext<Canvas | undefined>(undefined);

/**
 * South-west corner first, then north-east. The deltas are whole spans, so half goes to each side:
 * latitude 50 with a delta of 2 runs from 49 to 51.
 */
const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region) =>
  [
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  ] as [[number, number], [number, number]];

/**
 * Measures what is in view, which can be more than the region asked for, since the frame has its
 * own proportions and the zoom may stop at whole levels.
 */
function regionOf(map: LeafletMap): Region {
  const bounds = map.getBounds();
  const { lat: latitude, lng: longitude } = bounds.getCenter();
  return {
    latitude,
    longitude,
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
}

/**
 * Given to the tile layer as well, which by default would stop at 18 and leave the ground bare
 * beyond it.
 */
const CLOSEST = 20;

const pairOf = ({ latitude, longitude }: Coordinates): [number, number] => [latitude, longitude];

type Look = Pick<MapCanvasProps, 'region' | 'still' | 'minZoom'>;

function drawMap(
  library: Canvas['library'],
  frame: HTMLElement,
  { region, still = false, minZoom = 4 }: Look,
) {
  // With whole zoom levels, fitting a region rounds down so that all of it shows: 12.7 becomes 12.
  // A picture has no lower limit of 4 either, so a very wide region still fits.
  const map = library.map(frame, {
    zoomControl: false,
    minZoom: still ? 0 : minZoom,
    maxZoom: CLOSEST,
    // A picture keeps its exact scale; a map that moves stops where its tiles are sharp.
    zoomSnap: still ? 0 : 1,
    ...(still && {
      dragging: false,
      keyboard: false,
      scrollWheelZoom: false,
      doubleClickZoom: false,
      touchZoom: false,
    }),
  });
  const { tiles, credit } = appSettings.maps;
  map.attributionControl.setPrefix(false);
  if (tiles) library.tileLayer(tiles, { attribution: credit, maxZoom: CLOSEST }).addTo(map);
  // Gives the map its first centre and zoom. Leaflet cannot tell its bounds before that, so this
  // must come before `regionOf`.
  return map.fitBounds(boundsOf(region), { animate: false });
}

/** In a browser the tiles come from a setting. Without it the ground is plain. */
export function MapCanvas({
  ref,
  region,
  outline,
  still,
  minZoom,
  position,
  covered = 0,
  onRegionChange,
  children,
}: MapCanvasProps) {
  const { name, map: colors, main } = useTheme();
  const frame = useRef<View>(null);
  const { part: library, hasFailed } = useLatePart(leaflet);
  // `void` keeps React from taking the result for a cleanup function.
  useEffect(() => void leaflet.fetch(), []);
  const [canvas, setCanvas] = useState<Canvas>();
  /** The map is there a moment before it is drawn again with what lies on it. */
  const drawn = useRef<LeafletMap>(null);
  /** What the map was told to show before it was there. */
  const awaited = useRef<Region>(null);

  // Finds the caller's latest callback, without a new callback causing the map to be drawn again.
  const tell = useEffectEvent((map: LeafletMap) => onRegionChange?.(regionOf(map)));
  // Region, `still` and `minZoom` are read only at this moment. A later change of them does not
  // reach the map; `show` is the way to move it.
  const draw = useEffectEvent((library: Canvas['library']) => {
    const map = drawMap(library, frame.current as unknown as HTMLElement, {
      region: awaited.current ?? region,
      still,
      minZoom,
    });
    drawn.current = map;
    // The first fitting is over before anyone listens, hence the call of `tell` below.
    map.on('moveend', () => tell(map));
    setCanvas({ library, map });
    tell(map);
    return map;
  });
  useEffect(() => {
    if (!library) return;
    const map = draw(library);
    return () => void map.remove();
  }, [library]);

  useEffect(() => {
    if (!canvas || !outline) return;
    // Leaflet would thin the fill to 0.2 by default; at 1 the transparency is that of the theme's
    // colour. Without interaction, presses go through to the map.
    const area = canvas.library.polygon(outline.map(pairOf), {
      color: colors.polygonBorder,
      weight: 2,
      fillColor: colors.polygonFill,
      fillOpacity: 1,
      interactive: false,
    });
    area.addTo(canvas.map);
    return () => void area.remove();
  }, [canvas, outline, colors]);

  // Made anew at each render, so that `centre` knows the current `covered`.
  useImperativeHandle(ref, () => ({
    show(shown) {
      if (drawn.current) drawn.current.fitBounds(boundsOf(shown));
      else awaited.current = shown;
    },
    // Unlike `show`, this is dropped when there is no map yet.
    centre(point) {
      const map = drawn.current;
      if (!map) return;
      const { x, y } = map.project(pairOf(point));
      // Pixels grow downwards, so aiming lower lifts the point. In a frame of 600 with 200
      // covered, the aim is 100 below the point, which then stands at 200, the middle of the free
      // 400.
      map.panTo(map.unproject([x, y + covered / 2]));
    },
  }));

  return (
    <View
      ref={frame}
      // One that moves can be moved by keyboard too, and so takes the focus.
      {...(!still && { role: 'group', 'aria-label': __('system.map') })}
      style={[
        StyleSheet.absoluteFill,
        // The library's layers stand at heights of their own, up to 1000.
        { zIndex: 0, backgroundColor: name === 'dark' ? main.darkBorderColor : '#E8ECE9' },
      ]}
    >
      {hasFailed && <MissingMap />}
      {canvas && (
        <CanvasContext value={canvas}>
          {position && (
            <MapMarker point={position} anchor="centre">
              <View style={styles.position} />
            </MapMarker>
          )}
          {children}
        </CanvasContext>
      )}
    </View>
  );
}

/** Small enough for the picture of a map. */
function MissingMap() {
  const { title, body, action } = useLateFailure(leaflet);
  return (
    <View style={styles.missing}>
      <Typography variant="Labels">{title}</Typography>
      <Typography variant="Description" style={styles.reason}>
        {body}
      </Typography>
      <Button {...action} size="Small" variant="Transparent" />
    </View>
  );
}

export function MapMarker({
  point: { latitude, longitude },
  anchor = 'bottom',
  level = 0,
  label,
  onPress,
  children,
}: MapMarkerProps) {
  const canvas = use(CanvasContext);
  // One element for the marker's whole life: Leaflet holds it while React fills it, so the content
  // outlasts a change of position.
  const [place] = useState(() => document.createElement('div'));
  const marker = useRef<Marker>(null);

  useEffect(() => {
    if (!canvas) return;
    // The empty class name drops Leaflet's white box, and without a size the element is a mere
    // spot from which the drawing is shifted.
    const icon = canvas.library.divIcon({ html: place, className: '', iconSize: [0, 0] });
    const placed = canvas.library.marker([latitude, longitude], { icon, keyboard: false });
    marker.current = placed.addTo(canvas.map);
    return () => void placed.remove();
  }, [canvas, place, latitude, longitude]);
  // Must follow the effect above, which makes a new marker with no offset whenever the position
  // changes. Leaflet adds the marker's height on the screen in pixels, and steps of 1000 let the
  // level outweigh that.
  useEffect(() => void marker.current?.setZIndexOffset(level * 1000), [level, latitude, longitude]);

  const style = [styles.marker, anchor === 'bottom' ? styles.above : styles.around];
  return createPortal(
    onPress ? (
      <TouchablePush aria-label={label} onPress={onPress} style={style}>
        {children}
      </TouchablePush>
    ) : (
      <View style={style}>{children}</View>
    ),
    place,
  );
}

/**
 * Percentages in the shifts refer to the drawing's own size. One of 40 by 50 with its bottom on
 * the point reaches 20 to either side and 50 up.
 */
const styles = StyleSheet.create({
  missing: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, padding: 8 },
  reason: { maxWidth: 300, textAlign: 'center' },
  position: {
    width: 18,
    height: 18,
    borderWidth: 3,
    borderRadius: 9,
    borderColor: palette.White,
    backgroundColor: palette.ActionBlue,
    ...ShadowStrength[2],
  },
  marker: { position: 'absolute' },
  above: { transform: [{ translateX: '-50%' }, { translateY: '-100%' }] },
  around: { transform: [{ translateX: '-50%' }, { translateY: '-50%' }] },
});
