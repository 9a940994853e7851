export { AppColumn } from './AppColumn';
export { Blur } from './Blur';
export { ShadowStrength, ShadowView } from './shadows';
export { Surface, SurfaceSection, type SurfaceProps, type SurfaceVariant } from './Surface';
