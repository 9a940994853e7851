export * from './connection';
export * from './useMethod';
export * from './usePub';
export * from './useRestMethod';
