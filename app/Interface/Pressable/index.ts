export { TouchablePush, type PressableVariant, type TouchablePushProps } from './TouchablePush';
export { arrowKeys } from './arrowKeys';
