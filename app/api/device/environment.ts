import { appStore } from '@/core/store';

const server = () => appStore.getState().debug.server;

export const isLocalEnv = () => server() === 'DEVELOPER';

/** The developer server counts as a staging one. */
export const isStagingEnv = () => isLocalEnv() || server() === 'STAGING';
