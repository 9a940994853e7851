export * from './acrobats';
export * from './atHome';
export * from './friends';
export * from './hands';
export * from './letters';
export * from './onTheMove';
export * from './pointing';
export * from './things';
