export { ConnectionBanner, ConnectionBar, ConnectionBarRoom } from './ConnectionBar';
export * from './constants';
export { LightStatusBar, ScrollShadow } from './layers';
export * from './RootStackHeader';
export * from './RootStackHeaderAction';
export * from './scrollValue';
export * from './StackHeader';
export * from './StackHeaderComp';
export * from './StackHeaderParts';
