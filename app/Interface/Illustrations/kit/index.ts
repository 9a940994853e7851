export * from './colors';
export * from './hand';
export * from './head';
export * from './outlines';
export * from './person';
export * from './scenery';
export * from './shapes';
