export { useSafeAreaInsets } from 'react-native-safe-area-context';

export * from './device';
export * from './equality';
export * from './keyboard';
export * from './layout';
export * from './lifecycle';
export * from './screen';
export * from './texts';
export * from './timing';
export * from './useProcessing';
export * from './useSeed';
export * from './useShake';
