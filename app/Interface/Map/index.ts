export { PlaceMap } from './PlaceMap';
export { ClusterMap } from './ClusterMap';
export type { MapHandle } from './MapCanvas';
export { openInMaps } from './openInMaps';
