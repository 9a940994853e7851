export * from './acrobats';
export * from './atHome';
export * from './friends';
export * from './hands';
export * from './onTheMove';
export * from './things';
